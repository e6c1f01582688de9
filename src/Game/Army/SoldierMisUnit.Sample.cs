/*
 * Fills an errand row from a definition and two made-up states, whether a squad is there and how
 * far it has come, without asking Errands. It can stand alone or be driven by the sample of the
 * card around it.
 */
namespace Lamplight.Game.Army;

public sealed partial class SoldierMisUnit : IHasSample
{
    const int Friendship = 10000, Safety = 20000, Crystal = 1044;

    /// <param name="done">0 to 1 for a squad that is on its way; below 0 nobody has left yet.</param>
    internal void Show(ExploreDataB errand, bool hasSquad, float done = -1)
    {
        (soldierIcon.sprite, misName.text) = ($"figure/{errand.soldierId % 1000}", Text(errand.name));
        (soldierNum.text, soldierNum.colour) = ($"x{errand.soldierNum}", hasSquad ? Tones.Amber : Tones.Bad);
        // The two special ids have icons of their own; any other id is itself the name of the
        // sprite.
        getObjIcon.sprite = errand.getObjId switch { Friendship => "heart", Safety => "shield", var thing => thing.ToString() };
        friendness.text = $"+{errand.getObjNum}";
        other.Object.Parent!.Active = errand.otherId > 0;
        (other.sprite, otherNum.text) = (errand.otherId.ToString(), $"+{errand.otherNum}");
        deathRateTip.text = $"{Text("战损率：")}{errand.deathRate}%";
        (starG.Active, actionG.Active) = (done < 0, done >= 0);
        needTimeLabel.text = GUItool.TimeDispley(errand.exploreCycle);
        var hasCrystals = Price.StockOf(Crystal) >= errand.costNum;
        (cost.text, cost.colour) = (errand.costNum.ToString(), hasCrystals ? Tones.Text : Tones.Bad);
        // A missing squad is named before missing crystals, so when both are lacking the player
        // reads about the squad.
        starBut.Enabled = () => hasSquad && hasCrystals;
        starBut.Why = () => Text(hasSquad ? "能量晶石不足！" : "无满足条件得队伍！");
        // With done at .62 and a cycle of 1000 some 380 remain, which costs 380 / 30 = 12 after
        // whole division; the price never falls below 1.
        var left = (int)(errand.exploreCycle * (1 - done));
        (timeSlider.value, timeLabel.text, atOnceCost.text) = (done, GUItool.TimeDispley(left), Math.Max(1, left / 30).ToString());
    }

    void IHasSample.ShowSample()
    {
        // A row inside a grid has a parent and is filled by its card, so only a lone row shows
        // itself.
        if (Parent == null) SampleRoom.Show(this, () => Show(GameInfo.Instance.exploreMisDefData[4], true));
    }
}
