namespace Lamplight.Game.World;

/// <summary>An army that holds an outpost: its card, and what it can be told there.</summary>
public sealed class WorldGarrisonUnit_Set : Script
{
    public Label armyName = null!, soldierNum = null!, exp = null!;
    public Sprite upgradeSign = null!;
    public Button infoBut = null!, editBut = null!, departBut = null!;

    /// <param name="others">Armies beside it, with which it could exchange soldiers.</param>
    /// <param name="back">Opens the window again in which this card stands.</param>
    public void FlashData(WorldArmyUnit army, Func<DealSide> store, IReadOnlyList<WorldArmyUnit> others, Action back)
    {
        var data = army.data;
        (armyName.text, soldierNum.text, exp.text) = (data.Name, $"x{data.GetActorNum()}", $"{data.exp:0}");
        upgradeSign.Active = army.CanUpgradeSoldier();
        infoBut.Click = () => WorldUpgradArmyWin.Instance.FlashData(army, store, back);
        editBut.Click = () => WorldDealWin.Instance.FlashData(army, others[0]);
        editBut.Enabled = () => others.Count > 0;
        editBut.Why = () => Text("只有一个军团，无法调整");
        departBut.Click = () => WorldSetSodierWin.Instance.FlashData(army, store);
    }
}
