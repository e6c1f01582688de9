namespace Lamplight.Game.Defence;

/// <summary>A large part of a wave that appears together and marches in order, some with a leader. Each shape is a class.</summary>
public abstract class Formation(HomeBattle battle)
{
    protected const float Front = 100, Ground = Altitude.Field;
    const float Stray = .4f;

    protected readonly HomeBattle battle = battle;
    protected readonly Chance chance = battle.Stage.Chance;
    protected readonly List<Monster> marching = [];

    /// <summary>All shapes there are.</summary>
    public static readonly Func<HomeBattle, Formation>[] Shapes =
    [
        battle => new Block(battle), battle => new Wedge(battle), battle => new Ball(battle), battle => new Ranks(battle), battle => new Swarm(battle),
    ];

    public abstract IEnumerable<Wait> Come(List<int> monIdList, int wave);

    /// <summary>Leaders come in the first half of the waves.</summary>
    protected bool NeedsLeader(int wave) => chance.Value < (.5f * battle.maxWave - wave) / battle.maxWave;

    /// <summary>The dead can't keep a line: each walks a little faster or slower than the next.</summary>
    protected float Pace => chance.Range(.85f, 1.15f);

    protected Monster? Place(int id, float x, float z, float y = Ground)
    {
        var monster = battle.CreateMon(id, true, x + chance.Range(-Stray, Stray), y, z + chance.Range(-Stray, Stray));
        monster?.SetMaxSpeed(monster.PathSpeed * Pace);
        if (monster != null) marching.Add(monster);
        return monster;
    }

    protected Monster? PlaceLeader(float x, float z) => Place(WaveMakeup.GetLeaderMonId(), x, z);

    /// <summary>From now on these are one crew.</summary>
    protected static void Follow(Monster leader, IEnumerable<Monster> crew)
    {
        foreach (var member in crew)
        {
            if (member == leader) continue;
            leader.crewList.Add(member);
            member.monLeader = leader;
        }
        if (leader.crewList.Count > 0) leader.InitLeader();
    }

    /// <summary>Sets off, and scatters when half of it has fallen.</summary>
    protected IEnumerable<Wait> ListBattleAction()
    {
        var whole = marching.Count;
        foreach (var monster in marching) monster.aiPath?.canMove = true;
        while (marching.Count > 0 && marching.Count >= whole / 2)
        {
            yield return Wait.Seconds(.5f);
            marching.RemoveAll(monster => !monster.Exists() || !monster.IsAlive);
        }
        foreach (var monster in marching) monster.DoRandomMove(3);
    }
}

/// <summary>Blocks of up to forty-nine in rows and columns, one behind the other.</summary>
public sealed class Block(HomeBattle battle) : Formation(battle)
{
    const float Gap = 1.2f;

    public override IEnumerable<Wait> Come(List<int> monIdList, int wave)
    {
        var side = Math.Clamp((int)MathF.Sqrt(monIdList.Count), 2, 8);
        side = side % 2 == 0 ? side - 1 : side;
        var middle = 5 + chance.Range(-1f, 1);
        for (var at = 0; at < monIdList.Count; at += side * side)
        {
            while (battle.IsFull) yield return Wait.Seconds(1);
            var (block, leader) = (new List<Monster>(), default(Monster));
            var leads = NeedsLeader(wave) ? side * side / 2 : -1;
            for (var i = 0; i < side * side && at + i < monIdList.Count; i++)
            {
                var (x, z) = (Front + 10 * at / (side * side) + Gap * (i / side), middle + Gap * (i % side - side / 2));
                if ((i == leads ? PlaceLeader(x, z) : Place(monIdList[at + i], x, z)) is not { } monster) continue;
                block.Add(monster);
                if (i == leads) leader = monster;
                monster.aiPath?.canMove = false;
                monster.SetMaxSpeed(2 * Pace);
                if (i % 10 == 9) yield return Wait.Frame;
            }
            if (leader != null) Follow(leader, block);
            battle.Run(ListBattleAction());
            yield return Wait.Seconds(3);
        }
    }
}

/// <summary>Triangles, tip first. They don't wait for each other.</summary>
public sealed class Wedge(HomeBattle battle) : Formation(battle)
{
    public override IEnumerable<Wait> Come(List<int> monIdList, int wave)
    {
        var rows = Math.Min((int)MathF.Sqrt(2 * monIdList.Count), 9);
        var next = 0;
        for (var tip = Front; next < monIdList.Count; tip += 20)
        {
            while (battle.IsFull) yield return Wait.Seconds(1);
            var middle = 5 + chance.Range(-.5f, .5f);
            for (var row = 0; row < rows && next < monIdList.Count; row++)
            {
                for (var i = 0; i <= row && next < monIdList.Count; i++) Place(monIdList[next++], tip + row, middle + 1.1f * (i - .5f * row));
                yield return Wait.Frame;
            }
            battle.Run(ListBattleAction());
            yield return Wait.Seconds(3);
        }
    }
}

/// <summary>One dense heap that rolls on together. Some of them sit in a ball of scrap, and that is faster.</summary>
public sealed class Ball(HomeBattle battle) : Formation(battle)
{
    const int InTheBall = 12;

    public override IEnumerable<Wait> Come(List<int> monIdList, int wave)
    {
        var leader = NeedsLeader(wave) ? PlaceLeader(110, 5) : null;
        foreach (var id in leader == null ? monIdList : monIdList.Skip(1))
        {
            var aside = chance.InSphere() * 4;
            Place(id, 110 + aside.X, 5 + aside.Z, Ground + MathF.Max(aside.Y, 0));
            if (marching.Count % 10 == 0) yield return Wait.Frame;
        }
        if (leader != null) Follow(leader, marching);
        MonsterBall.Roll(110, [.. marching.Where(monster => monster != leader && monster.CanBeDragged).Take(InTheBall)]);
        yield return Wait.ToEnd(ListBattleAction());
    }
}

/// <summary>A long column, two to ten abreast, all in step.</summary>
public sealed class Ranks(HomeBattle battle) : Formation(battle)
{
    const int Fewest = 2, Most = 10, Longest = 30; // ranks
    const float Gap = 1.5f, Step = 3;

    public override IEnumerable<Wait> Come(List<int> monIdList, int wave)
    {
        var abreast = Math.Clamp(monIdList.Count / Longest + 1, chance.Range(Fewest, Most), Most);
        var middle = 5 + chance.Range(-.5f, .5f);
        for (var i = 0; i < monIdList.Count; i++)
        {
            while (battle.IsFull) yield return Wait.Seconds(1);
            Place(monIdList[i], Front + Gap * (i / abreast), middle + 1.1f * (i % abreast - .5f * (abreast - 1)))?.SetMaxSpeed(Step);
            if (i % 10 == 9) yield return Wait.Frame;
        }
        yield return Wait.ToEnd(ListBattleAction());
    }
}

/// <summary>
/// Everybody mills about somebody in the middle, who walks on slowly. Where a shell comes down they no longer are. Before the wall
/// they break up.
/// </summary>
public sealed class Swarm(HomeBattle battle) : Formation(battle)
{
    const float From = 110, BreaksUp = 14, Slow = 2.5f, Quick = 5, Round = 5, Beat = .5f;

    public override IEnumerable<Wait> Come(List<int> monIdList, int wave)
    {
        var leader = NeedsLeader(wave) ? PlaceLeader(From, 5) : null;
        leader?.SetMaxSpeed(Slow);
        var width = MathF.Max(Round, .1f * monIdList.Count);
        foreach (var id in leader == null ? monIdList : monIdList.Skip(1))
        {
            var aside = Aside();
            Place(id, From + aside.X, 5 + aside.Z)?.SetMaxSpeed(Quick);
            if (marching.Count % 10 == 0) yield return Wait.Frame;
        }
        if (leader != null) Follow(leader, marching);
        var (whole, middle) = (marching.Count, new Vector3(From, Ground, 5));
        // Not as their leader walks: they would be in his way, and he may stop and shoot.
        for (; middle.X > BreaksUp && marching.Count > whole / 2; middle.X -= Slow * Beat)
        {
            foreach (var monster in marching)
            {
                if (monster == leader) continue;
                monster.inRandomMove = true;
                monster.SetTarget(middle + Aside());
            }
            yield return Wait.Seconds(Beat);
            marching.RemoveAll(monster => !monster.Exists() || !monster.IsAlive);
        }
        foreach (var monster in marching) monster.inRandomMove = false;

        Vector3 Aside() => chance.InSphere() * new Vector3(width, 0, Round);
    }
}
