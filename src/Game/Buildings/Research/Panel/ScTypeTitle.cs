namespace Lamplight.Game.Buildings;

/// <summary>The tab of one kind of research, and how many of that kind wait to be learnt.</summary>
public sealed class ScTypeTitle : Script
{
    public int scType;
    public Label titleA = null!; // stands on both faces of the tab
    public Sprite icon = null!, openNum = null!;

    public Toggle Tab => Get<Toggle>()!;

    protected override void Awake() => Tab.Click = OnClick;

    public void FlashData(int scType)
    {
        this.scType = scType;
        icon.sprite = "scType_" + scType;
        titleA.text = Text(icon.sprite);
        ShowOpen(SciencePanel.OpenResearches(scType).Count());
    }

    void ShowOpen(int number)
    {
        openNum.Active = number > 0;
        openNum.Object.GetBelow<Label>()!.text = number.ToString();
    }

    public void OnClick() => SciencePanel.InstanceOrNull?.FlashRearcheUnitByType(scType);
}
