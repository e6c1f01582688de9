using Lamplight.Game.Tests.Army;
using Lamplight.Game.Tests.DataChecks;

namespace Lamplight.Game.Tests.Combat;

/// <summary>
/// Whatever can be improved is tried: the same fight, second by second, once as it was found and once as good as it can get.
/// If nobody is hurt, moved or stopped otherwise, the player would pay for a number on a card.
/// </summary>
public sealed class ImprovementTests
{
    const int Longest = 75; // seconds; the slowest gun fires once a minute
    const int Oil = 15, Flames = 10; // a gun, and what lights its shots
    const int FirstFriend = 790;

    static readonly ContentFiles Content = new();

    public static TheoryData<int> Guns => [.. Content["weaponDefData"].Rows.Where(row => row.Id < GunRack.Kinds).Select(row => row.Id)];
    public static TheoryData<int> Soldiers => [.. Content["soldierDefData"].Rows.Where(row => row.Id < FirstFriend).Select(row => row.Id)];

    [Theory, MemberData(nameof(Guns))]
    public void Each_improvement_of_a_gun_changes_the_fight(int kind) => AllCount(
        improve => Gunnery.Armed(kind == Oil ? [Oil, Flames] : [kind], improve: gun => { if (gun.ID == kind) improve(gun); }),
        () => from attribute in WeaponAttribute.All
            where attribute.CanRise(GameInfo.Instance.battery!.data.weaponDataDic[kind])
            select (attribute.Key, (Action<WeaponData>)(gun => attribute.Level(gun) = attribute.Cap(gun))));

    /// <summary>But how much they gather, which isn't seen before the gate.</summary>
    [Theory, MemberData(nameof(Soldiers))]
    public void Each_lesson_of_a_squad_changes_the_fight(int kind)
    {
        const int gathering = 15;
        var squad = default(ProjectTeamData);
        AllCount<ProjectTeamData>(improve =>
            {
                var play = Play.InBunker(difficulty: 1).FightAtOnce();
                var camp = play.BuildCamp();
                squad = play.Squad(camp, 1000 + kind, 10);
                improve(squad);
                foreach (var member in squad.GetTeamActor()) member.HP = member.data.GetDefHP(squad);
                HomeBattle.Instance.curWave = 0;
                foreach (var (team, line) in new[] { (squad, 7), (play.Squad(camp, 1704, 3), 9) }) team.TakePosts(line);
                return play;
            },
            () => from attribute in SquadAttr.Of(squad!)
                where attribute.Type != gathering
                select (attribute.Name, (Action<ProjectTeamData>)(team => team.LevelOf(attribute.Type) = team.MostLevel(attribute.Type))));
    }

    [Fact]
    public void Each_research_on_a_gun_lets_something_grow_that_is_sold()
    {
        using var play = Play.Ready();
        Assert.All(play.Game.scienceDefData.Values.Where(row => row.type == (int)scienceType.weaponLimit), row =>
        {
            var (gun, attribute) = (play.Game.weaponDefData[row.forItemId], WeaponAttribute.Of(row.activeItem)!);
            Assert.True(attribute.Step(gun) > 0 && attribute.Cap(gun) < row.addedV, $"research {row.ID}: {attribute.Key} of gun {gun.ID}");
        });
    }

    static void AllCount<T>(Func<Action<T>, Play> begin, Func<IEnumerable<(string Name, Action<T> Improve)>> offered)
    {
        using var before = begin(_ => { });
        var (improvements, course) = (offered().ToList(), new List<string>());
        Assert.Null(FirstChange(_ => { })); // else two fights differ anyway
        Assert.Empty(improvements.Where(one => FirstChange(one.Improve) == null).Select(one => one.Name));

        int? FirstChange(Action<T> improve)
        {
            using var play = begin(improve);
            for (var second = 0; second < Longest; second++)
            {
                if (second == course.Count) course.Add(Watch(before, second));
                if (Watch(play, second) != course[second]) return second;
            }
            return null;
        }
    }

    /// <summary>How everybody fares in this second. After the first rush there is a pause: what lies about has to wait for the next one.</summary>
    static string Watch(Play play, int second)
    {
        play.Stage.Enter();
        if (second is 0 or 5 or 10 or 15 or 50)
            foreach (var (enemy, count) in Crowd)
                for (var i = 0; i < count; i++) play.Send(enemy, 14, 45);
        play.Run(1);
        play.Game.battery!.data.hp = play.Game.battery.data.GetDefHP();
        var field = HomeBattle.Instance.Alive.Select(enemy => $"{enemy.ID} {enemy.HP:0.0} {enemy.shield?.sheildV} {enemy.Position.X:0.0}");
        return string.Join('\n', field.Concat(play.Game.battery!.soliderList.Select(soldier => $"{soldier.HP:0.0}")));
    }

    /// <summary>Walkers, shields, flyers, throwers and a giant.</summary>
    static readonly (int Enemy, int Count)[] Crowd = [(500, 8), (506, 5), (517, 3), (511, 3), (507, 1)];
}
