namespace Lamplight.Game.Screens;

/// <summary>An ingredient: how much of it there is against what one piece takes, "120/4", red while it doesn't reach.</summary>
public sealed class MatUnitForItemUnit : Script
{
    public Label matNum = null!;
    public Sprite matIcon = null!;

    public int matId;

    protected override void Awake()
    {
        var widget = Get<Widget>()!;
        widget.Click ??= OnClick;
        widget.Tip = () => GUItool.NameOf(matId);
    }

    void OnClick()
    {
        if (matId > 0) ItemInfoWin.InstanceOrNull?.FlashDataById(matId);
    }

    public void FlashData(int objId, int needed)
    {
        var stock = Price.StockOf(objId);
        (matId, matIcon.sprite) = (objId, objId.ToString());
        (matNum.text, matNum.colour) = ($"{Whole(stock)}/{Short(needed)}", stock < needed ? Tones.Bad : Tones.Text);
    }

    /// <summary>The cell is narrow, and of so many thousands nobody counts the hundreds.</summary>
    static string Whole(int num) => num < 10_000 ? Short(num) : Short(num / 1000) + "K";
}
