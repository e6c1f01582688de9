/*
 * Starts a Pursuit led by the visitor on a yes; on a no the visitor speeds up and a gang may send
 * its war warning.
 */
namespace Lamplight.Game.Gate;

/// <summary>They are looking for somebody, and think he is here.</summary>
public sealed class SearchRequest : Matter
{
    public override infoType Type => infoType.goFindAndKillActorInAsylum;

    public override Barter BarterOf(EventData wish) => Barter.ForPeace("search", Text("gate_search"));

    public override bool OnAgree(Client visitor, EventData wish)
    {
        Answer(visitor, wish, true, "感谢支持！");
        // Begin runs this callback before it starts the visit's story, so Come finds the leader
        // already set.
        Visit.Begin<Pursuit>(pursuit => pursuit.leader = visitor);
        return false;
    }

    /// <summary>They have friends in the hills.</summary>
    public override void OnRefuse(Client visitor, EventData wish)
    {
        Answer(visitor, wish, false, "他们会为自己的愚蠢承担结果的！！");
        visitor.SetMaxSpeed(Chance.Range(6f, 8));
        InfoTipManager.Tell(Text("你的拒绝惹怒了对方！他们准备报复！"), infoTipType.warning);
        (RandomSystem.Instance.gangsList.ElementAtOrDefault(0) as WildGang)?.SendWarWarring();
    }
}
