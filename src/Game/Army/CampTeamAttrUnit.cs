namespace Lamplight.Game.Army;

/// <summary>One quality of a squad, and the lesson that raises it.</summary>
public sealed partial class CampTeamAttrUnit : Script
{
    public Sprite attrIcon = null!, upgradeCostCoinIcon = null!;
    public Label attrTitle = null!, curAttrV = null!, attrLv = null!, upgradeExp = null!, upgradeCost = null!;
    public Button upgradeBut = null!;
    public int attrType, curLv;
}
