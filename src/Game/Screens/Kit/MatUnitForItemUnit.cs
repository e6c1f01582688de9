namespace Lamplight.Game.Screens;

/// <summary>A material cell: the stock of one thing against the amount that is wanted, red while it doesn't reach.</summary>
public sealed class MatUnitForItemUnit : Script, IHasSample
{
    static readonly Colour SomeLeft = new(.5f, 1, 1);

    public Label matNum = null!;
    public Sprite matIcon = null!;
    public Sprite? matLevelSign; // the kind of room that makes it
    public Bar? rateSprite; // how full its shelf is

    public int matId;
    public bool forItemUnit; // part of a recipe

    protected override void Awake() => Get<Widget>()!.Click ??= OnClick;

    public void OnClick()
    {
        if (matId > 0) ItemInfoWin.InstanceOrNull?.FlashDataById(matId);
    }

    /// <summary>What a piece takes: "120/4".</summary>
    public void FlashData(int objId, int defNum, bool forItemUnit)
    {
        var stock = Begin(objId, forItemUnit);
        matNum.text = $"{Whole(stock)}/{Short(defNum)}";
        matNum.colour = stock < defNum ? Tones.Bad : Tones.Text;
    }

    /// <summary>An amount against the stock: "4/120".</summary>
    public void FlashData(int objId, int num)
    {
        Get<Widget>()!.alpha = objId < 0 ? 0 : 1;
        if (objId < 0) return;
        var stock = Begin(objId, false);
        matNum.text = $"{Short(num)}/{Short(stock)}";
        matNum.colour = num > stock ? Tones.Bad : Tones.Text;
    }

    int Begin(int objId, bool isRecipe)
    {
        (matId, forItemUnit, Get<Widget>()!.alpha) = (objId, isRecipe, 1);
        matIcon.sprite = objId.ToString();
        var stock = Price.StockOf(objId);
        ShowMatLevelSign(objId);
        ShowShelf(stock, GameInfo.Instance.GetMaxStoreNumByObjId(objId, false));
        return stock;
    }

    public void ShowMatLevelSign(int objId)
    {
        if (matLevelSign == null) return;
        var maker = GameInfo.Instance.itemDefData.TryGetValue(objId, out var item) ? item.building
            : GameInfo.Instance.matDefData.TryGetValue(objId, out var material) && material.canProduce == 1 ? GameInfo.greenHouseID
            : 0;
        matLevelSign.Active = maker > 0;
        matLevelSign.sprite = maker.ToString();
    }

    void ShowShelf(int stock, int room)
    {
        if (rateSprite == null) return;
        rateSprite.value = room > 0 ? stock / (float)room : 0;
        rateSprite.colour = ShelfColour(stock, room / 5, room);
    }

    /// <summary>Green when the shelf is nearly full, red when little is left.</summary>
    public static Colour ShelfColour(int stock, int little, int room) =>
        stock >= 4 * room / 5 ? Tones.Good : stock > little ? SomeLeft : Tones.Bad;

    /// <summary>The cell is narrow, and of so many thousands nobody counts the hundreds.</summary>
    static string Whole(int num) => num < 10_000 ? Short(num) : Short(num / 1000) + "K";

    static string Short(int num) => MyTool.GetNumMathStr(num, 1);

    void IHasSample.ShowSample()
    {
        if (matId == 0) (matIcon.sprite, matNum.text) = ("4", "120/4");
    }
}
