namespace Lamplight.Game.Army;

/// <summary>
/// Soldiers of one kind who stand in reserve and belong to no squad. A tap sends all of them on patrol, or back to bed; one after
/// the other can be discharged, to join a squad.
/// </summary>
public sealed class StockSoldiers : Script
{
    public Sprite figure = null!;
    public Label num = null!;
    public Widget onPatrol = null!;
    public Button discharge = null!;

    public int soldier;

    public void FlashData(Camp camp, int soldier, int count)
    {
        this.soldier = soldier;
        (figure.sprite, num.text) = (ChoiceItemForGarrisonUnit.PictureOf(soldier), $"x{count}");
        var card = Get<Button>()!;
        onPatrol.Active = card.selected = camp.IsPatrolType(soldier);
        card.Tip = () => $"{GUItool.NameOf(soldier)}: {Text(camp.IsPatrolType(soldier) ? "army_tip_to_bed" : "army_tip_to_patrol")}";
        card.Click = () =>
        {
            camp.OnOrderSolderPatralOrRest(soldier, !camp.IsPatrolType(soldier));
            FlashData(camp, soldier, count);
        };
        discharge.Click = () => camp.Discharge(soldier);
        discharge.Enabled = () => AdminstorManager.HasBed(camp);
        discharge.Why = () => Text("已到建筑容纳最大人数！");
    }
}
