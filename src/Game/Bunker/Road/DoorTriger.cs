namespace Lamplight.Game.Bunker;

/// <summary>
/// The door of the bunker. Tall people bow under it; whoever comes in with bad intentions or an illness is reported to the
/// patrols, and their look takes on the light of the bunker.
/// </summary>
public sealed class DoorTriger : Script, ITouched
{
    /// <summary>Models that would hit their head; the last of them is the tallest.</summary>
    static readonly string[] TallOnes = ["211", "240", "260", "310", "380", "360"];

    const float Boots = 6, Bandages = 300; // points of dirt

    public Sound? alarm; // a thief is in

    Every bell = new(3); // a crowd rings it once

    void ITouched.TouchBegins(Collider other)
    {
        if (other.Layer != Layers.actorLayer || other.Object.GetAbove<ActorBase>() is not { } actor) return;
        Bow(actor);
        var comesIn = actor.Position.Z < Position.Z;
        if (comesIn) ComeIn(actor);
        if (BodyOf(actor) is not { } body) return;
        body.Layer = comesIn ? Layers.buildingLayer : Layers.actorLayer;
        foreach (var part in body.Children) part.Layer = body.Layer;
    }

    static SceneObject? BodyOf(ActorBase actor) => actor.Object.GetBelow<Figure>()?.Object;

    void Bow(ActorBase actor)
    {
        if (BodyOf(actor) is not { } body) return;
        var look = body.Get<Figure>()!.look;
        var isTallest = look.Contains(TallOnes[^1]);
        if (isTallest || TallOnes.Any(look.Contains) || actor.ID is >= 3800 and <= 3899) Run(DitouAction(body, isTallest ? -50 : -30));
    }

    IEnumerable<Wait> DitouAction(SceneObject body, int rotV)
    {
        body.TurnTo(new(rotV, 180, 0), .4f);
        yield return Seconds(Math.Abs(rotV / 50));
        if (body.Exists()) body.TurnTo(new(0, 180, 0), .5f);
    }

    void ComeIn(ActorBase actor)
    {
        GameInfo.Instance.AddDirtyV(Boots * GameInfo.Instance.R() + Chance.Range(0f, 5));
        Deeds.Tell(Deed.CameIn, at: actor);
        if (bell.Due()) MyTool.HearAt("shopBell", Position);
        if (actor.Get<Infection>() != null)
        {
            GameInfo.Instance.AddDirtyV(Bandages);
            var words = Text("有病毒携带者进入！");
            InfoTipManager.Tell(words, infoTipType.warning, place: Position);
            Notices.ShowTip(words);
            foreach (var camp in Camp.All) camp.FindIllActor(actor);
            GameBeginFlow.InstanceOrNull?.ShowFirst(flowStep.showIllClient, actor.Object);
        }
        else if (actor is Client { isBad: true })
        {
            foreach (var camp in Camp.All) camp.FindBadActor(actor);
            alarm?.Play();
        }
        else if (actor.mGangs.Exists())
            foreach (var camp in Camp.All) camp.FindBadActor(actor);
    }
}
