/*
 * Fills the squad window with made-up data so that it can be looked at without a camp. ShowSample
 * hands SampleRoom a callback which makes a squad through CampTeamUIUnit and then writes the
 * labels, icons and cards itself instead of calling FlashData, because that needs a building and
 * real members.
 */
namespace Lamplight.Game.Army;

public sealed partial class SoliderChengeNumWin : IHasSample
{
    void IHasSample.ShowSample() => SampleRoom.Show(this, () =>
    {
        team = CampTeamUIUnit.Squad(1720, 7, 420);
        // 720 is the kind behind squad number 1720, the same remainder by 1000 that FlashData
        // takes.
        var (kind, good) = (GameInfo.Instance.soldierDefData[720], GameInfo.Instance.itemDefData[1720]);
        (armyIcon.sprite, teamName.text, actorNum.text) = ("figure/720", Text(team.teamName), $"7/{team.maxCrewNum}");
        idleActorNum.text = string.Format(Text("army_idle"), 4, 23);
        var (rations, cans) = SoldierWorth.Keep(kind);
        (words.text, keep.text) = (Text($"objInfo_{kind.ID}"), string.Format(Text("army_keep"), $"{rations:0.0}", $"{cans:0}"));
        (attackV.text, hpV.text, intervalV.text) = (kind.GetDefAttack(team).ToString(), kind.GetDefHP(team).ToString(), $"{kind.GetDefAttackInterval(team):0.0}{Text("second")}");
        (attackLv.text, hpLv.text, intervalLv.text) = (GUItool.Level(team.attackLv), GUItool.Level(team.hpLv), GUItool.Level(team.intervalLv));
        // Counts the grades down, so that three signs show 2, 1 and 0, each picture once.
        for (var i = 0; i < superAttrSignList.Count; i++) superAttrSignList[i].sprite = $"superAttr_{2 - i}";
        unitList.Fill(Enumerable.Range(0, 7), (ObjUnit card, int _) =>
        {
            card.ShowAtRest(720);
            card.objName!.text = ActorAttrManager.GetActorName(720);
        });
        (matAIcon.sprite, matANum.text) = (good.matA.ToString(), $"{Price.StockOf(good.matA)}/{good.matANum}");
        (matBIcon.sprite, matBNum.text) = (good.matB.ToString(), $"{Price.StockOf(good.matB)}/{good.matBNum}");
    });
}
