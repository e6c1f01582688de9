/*
 * Measures what a minute of game time costs while mounted guns fire at a crowd attacking the
 * bunker. Siege builds the fight and runs it in, and only the play.Run(60) handed to Figures.Cost
 * separately is the minute itself.
 */
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Combat;

[Trait("Category", "Speed")]
public sealed class BattleSpeedTests
{
    [Theory, InlineData("the first ten guns", 0), InlineData("the other ten guns", 10)]
    public void A_minute_with_300_attackers_under_fire(string name, int first) =>
        Figures.Cost($"a minute with 300 attackers under fire of {name}", () => Siege(first), play => play.Run(60));

    static Play Siege(int first)
    {
        var play = Play.InBunker(difficulty: 1).FightAtOnce();
        TimeSystem.Instance.curDay = 20.55f;
        play.Game.battery!.data.hp = 100_000_000;
        // Without the two guns that kill however tough somebody is, so that the number of attackers stays.
        Ways.Mount([.. Enumerable.Range(first, 10).Where(kind => kind is not (8 or 15))], toughness: 10_000);
        play.Game.powerStation?.AddOrSubCapcity(100_000);
        // The groups add up to the 300 of the test's name: 130 + 80 + 60 and then 30. They are set
        // before SetMonAttackEvent starts the attack.
        HomeBattle.Instance.monDicListList = [[new() { [500] = 130, [501] = 80, [504] = 60 }, new() { [511] = 30 }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        play.Run(20);
        play.LetGunsFire();
        play.Run(130);
        return play;
    }
}
