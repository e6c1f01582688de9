/*
 * Shows one kind of research as a tab and, when tapped, asks SciencePanel for the researches of
 * that kind.
 */
using System.Globalization;
using Lamplight.Game.Common;

namespace Lamplight.Game.Screens;

/// <summary>The tab of one kind of research.</summary>
public sealed class ScTypeTitle : Script, IHasSample
{
    public int scType;
    public Label titleA = null!; // stands on both faces of the tab
    public Sprite icon = null!;

    public Toggle Tab => Get<Toggle>()!;

    protected override void Awake() => Tab.Click = OnClick;

    public void FlashData(int scType)
    {
        this.scType = scType;
        icon.sprite = "scType_" + scType.ToString(CultureInfo.InvariantCulture);
        // The name of the picture is also the key of the text: type 103 uses scType_103 for both.
        titleA.text = GUItool.LabeStrSet(icon.sprite);
    }

    public void OnClick() => SciencePanel.InstanceOrNull?.FlashRearcheUnitByType(scType);

    void IHasSample.ShowSample()
    {
        if (scType == 0) FlashData(103);
    }
}
