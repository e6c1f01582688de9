/*
 * Lets people shelter here, either from the weather or from pursuers. A yes sends the leader and
 * the crew to their asylum places; the pursued variant first decides whether hunters follow, then
 * does the same through the base class.
 */
namespace Lamplight.Game.Gate;

/// <summary>People want to come in from the weather.</summary>
public class AskForAsylum : Matter
{
    public override infoType Type => infoType.askForAsylumByWeather;

    protected virtual int Thanks => 5;
    protected virtual string Reproach => "可怜可怜我们啊，不要放弃我们这些卑微的生命啊！";

    public override bool EndsWithYes => false;

    public override Barter BarterOf(EventData wish) => new("zzz", Text("gate_shelter"), wish.objNum)
    {
        GainIcon = "star", Gain = $"{Text("gate_reputation")} +{Thanks}",
    };

    public override bool OnAgree(Client visitor, EventData wish)
    {
        Answer(visitor, wish, true, "太感谢了！！");
        visitor.TransState(ActionState.goAsylumPos, true);
        foreach (var member in visitor.mCrew)
            if (member.Exists()) member.TransState(ActionState.goAsylumPos);
        // False keeps the group from leaving, as they are to stay.
        return false;
    }

    public override void OnRefuse(Client visitor, EventData wish) => Answer(visitor, wish, false, Reproach);
}

/// <summary>Somebody is after them, and may come and ask for them.</summary>
public sealed class AskForAsylumByChare : AskForAsylum
{
    const float LeaveTracks = .6f;

    /// <summary>
    /// Must differ from the base's type: Matter keeps all kinds in a dictionary by this value, and
    /// a duplicate key throws.
    /// </summary>
    public override infoType Type => infoType.askForAsylumByChare;
    protected override int Thanks => 2;
    protected override string Reproach => "这个世界太冷血了！";

    public override bool OnAgree(Client visitor, EventData wish)
    {
        if (visitor.randomEvent is { } guests)
        {
            // The dice fall only at the first yes. A guest known from before loading keeps the
            // stored isHunted, so loading can't change their luck.
            if (!visitor.isKnownGuest) guests.isHunted = Chance.Roll(LeaveTracks);
            if (guests.isHunted) Visit.Begin<Hunters>(hunters => (hunters.prey, hunters.guests) = (visitor, guests));
        }
        return base.OnAgree(visitor, wish);
    }
}
