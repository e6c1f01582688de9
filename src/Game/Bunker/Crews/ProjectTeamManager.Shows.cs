namespace Lamplight.Game.Bunker;

// What can be seen of a team's upkeep: numbers that rise over its members, and soldiers who carry home what they found.
public sealed partial class ProjectTeamManager
{
    const float CarryingSpeed = 8;

    /// <summary>"+1" over one of them.</summary>
    IEnumerable<Wait> ShowFellingChengeDelay(ProjectTeamData team, int num)
    {
        yield return Seconds(Chance.Range(0f, 1));
        if (team.GetTeamActor() is { Count: > 0 } members)
            Chance.Pick(members).ShowRising(num.ToString("+0;-0"), num < 1 ? Tones.Bad : Tones.Good);
    }

    public void ShowExploreArmyCarryObj(ProjectTeamData team, int totlalOutput) => Run(CarryHome(team, totlalOutput));

    /// <summary>They come to the turret, throw down what they found, and are off again.</summary>
    IEnumerable<Wait> CarryHome(ProjectTeamData team, int output)
    {
        if (GameInfo.Instance.battery is not { } turret) yield break;
        var members = team.GetTeamActor();
        foreach (var member in members.Where(member => member.Exists()))
        {
            member.LeaveLadder();
            member.ShowOrHide(true);
            member.TransState(ActionState.goToBuilding);
            member.SetMaxSpeed(CarryingSpeed);
            member.SetTarget(turret.GetRandomPos() - 3 * Vector3.UnitX);
            yield return NextFrame;
        }
        yield return Seconds(6);

        foreach (var member in members.Where(member => member.Exists() && team.workBuilding.Exists()))
        {
            member.SetMaxSpeed(CarryingSpeed);
            member.SetTarget(team.workBuilding!.GetRandomPos());
            ThrowDown(team.outputId, member.Position + Vector3.UnitY);
            if (Chance.Roll(0.2f)) member.ShowMood(Text("继续干活"), Mood.none);
            yield return NextFrame;
        }
        Deeds.Tell(Deed.Brought, output, team.outputId, at: turret);
        yield return Seconds(6);

        // Whoever was called home meanwhile stays there.
        foreach (var member in members.Where(member => member.Exists() && team.workBuilding.Exists()))
        {
            member.SetMaxSpeed(CarryingSpeed);
            member.TransState(ActionState.goExplore);
            member.Position = team.workBuilding!.GetRandomPos();
            member.ShowOrHide(false);
            yield return NextFrame;
        }
    }

    void ThrowDown(int objId, Vector3 from)
    {
        if (HomeFieldManager.Instance.GetThing(objId, from) is not { } thing) return;
        thing.Get<Body>()?.Velocity = new Vector3(-5, Chance.Range(7f, 10), 0);
        thing.Object.Destroy(after: 1);
    }
}
