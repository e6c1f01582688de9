/*
 * Fills the members' frame from a squad and the definition tables, with fixed numbers for the idle
 * and a name asked from ActorAttrManager for each member instead of one read from an actor.
 */
namespace Lamplight.Game.Army;

public sealed partial class CampTeamChengeNumUnit
{
    internal void Show(ProjectTeamData team)
    {
        this.team = team;
        // The tables have different keys: soldierId 1704 is kind 704 in soldierDefData, but stays
        // 1704 in itemDefData, where the two materials are.
        var kind = team.soldierId % 1000;
        (actorNum.text, idleActorNum.text) = ($"{team.actorDateStampList.Count}/{team.maxCrewNum}", string.Format(Text("army_idle"), 4, 23));
        names.text = string.Join(", ", Enumerable.Range(0, team.actorDateStampList.Count).Select(_ => ActorAttrManager.GetActorName(kind)));
        worth.Show(GameInfo.Instance.soldierDefData[kind], team);
        var good = GameInfo.Instance.itemDefData[team.soldierId];
        Part(matAIcon, matANum, good.matA, good.matANum);
        Part(matBIcon, matBNum, good.matB, good.matBNum);
    }

    static void Part(Sprite icon, Label count, int id, int need)
    {
        var stock = Price.StockOf(id);
        (icon.sprite, count.text, count.colour) = (id.ToString(), $"{stock}/{need}", stock < need ? Tones.Bad : Tones.Text);
    }
}
