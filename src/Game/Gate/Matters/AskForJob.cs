namespace Lamplight.Game.Gate;

/// <summary>Somebody wants to work here, alone or with a crew.</summary>
public sealed class AskForJob : Matter
{
    public override infoType Type => infoType.askForJob;

    /// <summary>They have seen the lamp long before anybody sees them.</summary>
    public override bool SetOut(Client visitor, EventData wish)
    {
        if (Game.battery is { } turret && turret.Exists()) visitor.Position = turret.GetWaitPos() + new Vector3(5, 0, 0);
        return true;
    }

    /// <summary>The visitor goes, and comes back as one of the staff.</summary>
    public override bool OnAgree(Client visitor, EventData wish)
    {
        var staff = AdminstorManager.Instance;
        if (!staff.FindHome(wish)) return false;
        foreach (var mate in visitor.mCrew.ToArray())
            if (mate.Exists()) mate.DoDestroy();
        visitor.DoDestroy();
        staff.OnAddActor(wish);
        return false;
    }

    public override void OnRefuse(Client visitor, EventData wish)
    {
        visitor.Say("千里马常有，伯乐不常有啊！！");
        visitor.TransState(ActionState.leave);
    }
}
