/*
 * Shows one attribute of a squad with the experience and goods that the next lesson takes, and
 * gives the lesson on a click. FlashData keeps the attribute, the squad and a callback; the
 * button's conditions, set once in Start, read these fields whenever they are asked, and Update
 * redraws from them when the timer is due. After a lesson OnUpgrade calls back, so that the owner
 * can redraw too.
 */
namespace Lamplight.Game.Army;

/// <summary>One quality of a squad, and the lesson that raises it.</summary>
public sealed class CampTeamAttrUnit : Script
{
    public Sprite attrIcon = null!, upgradeCostCoinIcon = null!;
    public Label attrTitle = null!, curAttrV = null!, attrLv = null!, upgradeExp = null!, upgradeCost = null!;
    public Button upgradeBut = null!;

    SquadAttr? attr;
    ProjectTeamData? data;
    Action? changed;
    Every refresh = new(1);

    protected override void Start()
    {
        upgradeBut.Click = OnUpgrade;
        upgradeBut.Enabled = () => data != null && WhyNot == "";
        upgradeBut.Why = () => WhyNot;
        // Leads to missing goods only if the attribute itself has no objection, for otherwise
        // goods wouldn't help.
        upgradeBut.Lead = () => attr!.WhyNot(data!) == null && attr.PriceFor(data!).LeadToLacking();
    }

    string WhyNot => attr!.WhyNot(data!) is { } why ? Text(why) : attr.PriceFor(data!).WhyInShort();

    public void FlashData(SquadAttr attr, ProjectTeamData team, Action changed)
    {
        (this.attr, data, this.changed) = (attr, team, changed);
        var (level, price) = (team.LevelOf(attr.Type), attr.PriceFor(team));
        (attrIcon.sprite, attrTitle.text, curAttrV.text) = (attr.Name, Text(attr.Name), attr.Written(team));
        upgradeBut.about = level;
        // Levels count from 0 but are shown from 1: level 2 of at most 9 reads 3/10.
        attrLv.text = $"{level + 1}/{team.MostLevel(attr.Type) + 1}";
        var lessons = team.GetExpCost(level);
        (upgradeExp.text, upgradeExp.colour) = ($"{team.exp:0}/{lessons}", team.exp < lessons ? Tones.Bad : Tones.Text);
        // There is room for one part of the price, the first; a price without parts leaves icon
        // and number as they were.
        if (price.Parts is not [var part, ..]) return;
        upgradeCostCoinIcon.sprite = part.Id == 0 ? "coin" : part.Id.ToString();
        upgradeCost.text = part.Id == 0 ? Short(part.Num) : $"{Short(part.Stock)}/{part.Num}";
        upgradeCost.colour = part.IsThere ? Tones.Text : Tones.Bad;
    }

    protected override void Update()
    {
        if (data != null && refresh.Due()) FlashData(attr!, data, changed!);
    }

    void OnUpgrade()
    {
        if (!attr!.Learn(data!)) return;
        MyTool.SetAudio(Audio.upgradeBuilding);
        changed?.Invoke();
    }
}
