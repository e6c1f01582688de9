using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Defence;

// The player's soldiers who fight for it, before the gate and on it, and friends who come to help.
public sealed partial class Battery
{
    const int Friends = 20, FirstFriend = 790, LastFriend = 798;

    /// <summary>Beside the guns, where flyers come down.</summary>
    Vector3 BesideTheGuns() => new Vector3(-3.5f, 30.5f, 7.3f) + new Vector3(Chance.Range(-1.5f, 1.5f), 0, Chance.Range(-1.5f, 0));

    static readonly Vector3 BeforeTheGate = new(5, 30.5f, 1);
    const float WidthOfTheRoad = 7, Stride = 8;

    /// <summary>Positions before the gate are counted from 0.</summary>
    public const int FarthestLine = 2;

    public List<Soldier> soliderList = [];
    public List<Soldier> helpSoldierList = [];

    /// <summary>A soldier takes this place on the field.</summary>
    public void OnSendSodierB(ActorBase actor, Vector3 place)
    {
        if (actor is not Soldier soldier || !soldier.Lives()) return;
        if (!soliderList.Contains(soldier)) soliderList.Add(soldier);
        soldier.TakeTheField(place);
        soldier.TransState(fight, true);
        soldier.team?.state = fight;
    }

    /// <summary>The whole squad leaves the bunker and forms a line before the gate.</summary>
    public void SendBeforeTheGate(ProjectTeamData team)
    {
        team.fightPosIndex = 0;
        foreach (var (member, place) in LineOf(team)) OnSendSodierB(member, place);
    }

    /// <summary>The line goes so many positions towards whoever comes, or back; behind the first one is the wall.</summary>
    public void MoveLine(ProjectTeamData team, int positions)
    {
        var position = Math.Min(team.fightPosIndex + positions, FarthestLine);
        if (position < 0)
        {
            CallToTheWall(team);
            return;
        }
        team.fightPosIndex = position;
        DefenceGround.InstanceOrNull?.Leave(team);
        foreach (var (member, place) in LineOf(team))
            if (member is Soldier soldier && soldier.Lives()) soldier.Hold(place);
    }

    IEnumerable<(ActorBase Member, Vector3 Place)> LineOf(ProjectTeamData team)
    {
        var members = team.GetTeamActor();
        var line = Stride * team.fightPosIndex + (members is [Soldier first, ..] ? first.Line : 0);
        return members.Select((member, i) => (member, BeforeTheGate + new Vector3(line + i % 2 * 1.3f, 0, WidthOfTheRoad * i / members.Count)));
    }

    /// <summary>Back to the wall, where only flyers reach them.</summary>
    public void CallToTheWall(ProjectTeamData team)
    {
        team.fightPosIndex = -1;
        DefenceGround.InstanceOrNull?.Leave(team);
        foreach (var soldier in team.GetTeamActor().OfType<Soldier>()) soldier.Hold(BesideTheGuns());
    }

    /// <summary>Twenty friends come over the field from behind.</summary>
    public void OnSendHelpSoldier(int tribeId)
    {
        int[] kinds = [Chance.Range(FirstFriend, LastFriend), Chance.Range(FirstFriend, LastFriend), Chance.Range(FirstFriend, LastFriend)];
        for (var i = 0; i < Friends; i++)
        {
            if (!GameInfo.Instance.soldierDefData.TryGetValue(Chance.Pick(kinds), out var row)) continue;
            var record = row.Clone();
            record.pos = new Vector3(-24.5f + Chance.Range(-5f, 0), 30.5f, 3 + Chance.Range(-.5f, .5f));
            if (MyTool.InsNewActor(record)?.Get<Soldier>() is not { } friend) continue;
            friend.TakeTheField(record.pos);
            friend.TransState(fight, true);
            helpSoldierList.Add(friend);
        }
    }

    /// <summary>The battle is over: friends are gone, everybody else goes home.</summary>
    public void SoliderBack()
    {
        foreach (var friend in helpSoldierList)
            if (friend.Lives() && friend.actionState != leave) friend.DoDestroy();
        helpSoldierList.Clear();
        var fighters = soliderList.ToArray();
        soliderList.Clear();
        foreach (var soldier in fighters)
        {
            if (!soldier.Exists()) continue;
            soldier.team?.fightPosIndex = -1;
            if (soldier.isDead) continue;
            if (soldier.team is { } team) ProjectTeamManager.InstanceOrNull?.GoBackHouse(team);
            if (soldier.actionState == fight) soldier.TransState(goBackAndRest);
        }
        Squads.ResumePatrols();
    }

    /// <summary>Somebody has fallen.</summary>
    public void RemoveSholdier(Soldier soldier)
    {
        soliderList.Remove(soldier);
        helpSoldierList.Remove(soldier);
    }
}
