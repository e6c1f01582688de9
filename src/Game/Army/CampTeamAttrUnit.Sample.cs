/*
 * Shows one attribute of a squad and the price of its next level, with the coins reckoned as
 * baseCost plus level times stepCost, while the button's condition compares the squad's experience
 * with GetExpCost.
 */
namespace Lamplight.Game.Army;

public sealed partial class CampTeamAttrUnit
{
    internal void Show(SoldierAttrs.Attr attr, ProjectTeamData team)
    {
        curLv = attr.Level;
        (attrIcon.sprite, attrTitle.text, curAttrV.text, attrLv.text) = (attr.Name, Text(attr.Name), $"{attr.Value:0.#}", GUItool.Level(curLv));
        var cost = team.GetExpCost(curLv);
        (upgradeExp.text, upgradeExp.colour) = ($"{team.exp:0}/{cost}", team.exp < cost ? Tones.Bad : Tones.Text);
        (upgradeCostCoinIcon.sprite, upgradeCost.text) = ("coin", $"{team.baseCost + curLv * team.stepCost}");
        upgradeBut.Enabled = () => team.exp >= cost;
        upgradeBut.Why = () => Text("经验值不足");
    }
}
