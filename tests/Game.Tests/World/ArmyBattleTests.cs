/*
 * Runs ArmyBattle by itself, without a map: it gets two dictionaries from kind to number and is
 * moved on by Shoot, BeShotAt and Round. A Play is needed because health and attack come from the
 * tables of the game, where Set puts round figures before a battle is made. The expected
 * experience fits 1 for each fallen monster at level 0, 10 at level 1 and 100 at level 2.
 */
namespace Lamplight.Game.Tests.World;

/// <summary>Fights out in the country: who falls, who learns, and that they come to an end.</summary>
public sealed class ArmyBattleTests : IDisposable
{
    const int Fighter = 1701, Better = 1703, Archer = 1710, Medic = 1720, Raider = 500, Spitter = 511;

    readonly Play play = Play.Ready();

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Numbers above 1000 are soldiers, and the table leaves the thousand out: 1701 is row 701,
    /// while 500 is row 500 of the monsters. A changed clone replaces the row, and with both steps
    /// at 0 the level of a battle doesn't alter the figures.
    /// </summary>
    void Set(int id, int hp, int attack)
    {
        var rows = id > 1000 ? play.Game.soldierDefData : play.Game.monsterDefData;
        var row = rows[id % 1000].Clone();
        (row.baseHp, row.stepHp, row.baseAttack, row.stepAttack, row.level) = (hp, 0, attack, 0, 0);
        rows[id % 1000] = row;
    }

    /// <summary>An army of attack 100 against monsters of attack 50: each soldier bears twice his health.</summary>
    [Theory]
    [InlineData(40, 9)] // 50 is more than half of 80
    [InlineData(60, 10)] // and less than half of 120
    [InlineData(10, 7)] // 20, 20, and the rest of 10 is just half of the third
    public void Soldiers_fall_by_what_each_of_them_bears(int health, int left)
    {
        Set(Fighter, health, 10);
        Set(Raider, 60, 10);
        var battle = new ArmyBattle(new() { [Fighter] = 10 }, new() { [Raider] = 5 }, level: 1);
        battle.Round();
        // For a health of 10 the rest is exactly half of what the third bears, so he may fall or
        // stand, and 7 or 8 are both right.
        Assert.InRange(battle.Soldiers[Fighter], left, left + (health == 10 ? 1 : 0));
        Assert.Equal((3, 20), (battle.Monsters[Raider], battle.Exp)); // 100 against 60 each: the second falls, too
    }

    [Fact]
    public void The_best_stand_in_front_and_medics_alone_can_only_die()
    {
        Set(Fighter, 100, 10);
        Set(Better, 100, 10);
        Set(Medic, 100, 50);
        Set(Raider, 1000, 60);
        var battle = new ArmyBattle(new() { [Fighter] = 3, [Better] = 1 }, new() { [Raider] = 1 }, 0);
        battle.Round();
        // One blow of 60 costs one soldier, and it has to be the 1703. His kind disappears from
        // the dictionary instead of staying with 0.
        Assert.Equal(new() { [Fighter] = 3 }, battle.Soldiers);
        battle = new ArmyBattle(new() { [Medic] = 8 }, new() { [Raider] = 1 }, 0);
        battle.Round();
        // Eight medics have a health of 800 between them against an attack of 60, and still none
        // outlives a single round without fighters.
        Assert.Empty(battle.Soldiers);
        Assert.Single(battle.Monsters);
    }

    [Fact]
    public void Who_shoots_strikes_first_and_lessons_are_for_those_who_hit()
    {
        Set(Archer, 100, 30);
        Set(Raider, 50, 0);
        Set(Spitter, 500, 20);
        var battle = new ArmyBattle(new() { [Archer] = 4 }, new() { [Raider] = 3, [Spitter] = 2 }, 2);
        Assert.True(battle.ArmyShoots && battle.MonstersShoot);
        Assert.Equal((3, 300), (battle.Shoot(), battle.Exp));
        // Being shot at costs one archer and teaches nothing, so the experience stays at 300.
        Assert.Equal((1, 300), (battle.BeShotAt(), battle.Exp));
        Assert.Equal(3, battle.Soldiers[Archer]);
    }

    [Fact]
    public void A_well_armed_company_beats_what_roams_near_the_lamp()
    {
        var battle = new ArmyBattle(new() { [1701] = 30, [1710] = 15, [1720] = 5 }, new() { [500] = 15, [502] = 15, [510] = 15 }, 0);
        battle.Shoot();
        // The limit keeps a fight that nobody wins from going on for ever; IsDecided then fails
        // below.
        for (var round = 0; round < ArmyBattle.Rounds && !battle.IsDecided; round++) battle.Round();
        Assert.True(battle.IsDecided);
        Assert.InRange(battle.Soldiers.Values.Sum(), 20, 49);
        // All 45 monsters at 1 each, so it was the army that won.
        Assert.Equal(45, battle.Exp);
    }
}
