/*
 * Lets the player pick one id from a stock and hands it to the IPicksFromStock that asked.
 * FlashData keeps the asker and the stock, clears the choice and sets the window's looks;
 * FlashList shows what is in stock and fits. A click on a cell comes back through OnChoiceObj,
 * which draws the list again with the new mark and description. OnConfirm ends it by calling
 * OnPicked.
 */
namespace Lamplight.Game.Army;

/// <summary>Whoever lets the player pick one kind of soldier, or one thing, from a stock: a row of a garrison, an army, an airship.</summary>
public interface IPicksFromStock
{
    /// <summary>What may be picked.</summary>
    StockKind Wants { get; }

    /// <summary>The player has decided.</summary>
    void OnPicked(int id);
}

/// <summary>What a row can be filled with.</summary>
public enum StockKind { Food, Medicine, Materials, Supplies, Soldiers = 7, Anything }

/// <summary>Picks one kind of soldier, or one thing, from a stock, and hands it to whoever asked.</summary>
public sealed class ChoiceTypeWinForGarrison : PanelBase<ChoiceTypeWinForGarrison>
{
    const int LastThing = 1999;

    public Window window = null!;
    public SceneObject chosen = null!;
    public Button confirmBut = null!;
    public ScrollView objScrollview = null!;
    public Grid objList = null!;
    public Sprite figure = null!;
    public Label words = null!;
    public SoldierWorth worth = null!;
    public int choicedId = -1;

    IPicksFromStock? asks;
    /// <summary>
    /// The caller's own dictionary, not a copy, so counts that change there are seen here.
    /// </summary>
    IReadOnlyDictionary<int, int> objDic = new Dictionary<int, int>(); // only read

    protected override void Start()
    {
        confirmBut.Click = OnConfirm;
        // An id that isn't in the stock counts as 0, which covers -1, the sign for no choice.
        confirmBut.Enabled = () => objDic.GetValueOrDefault(choicedId) > 0;
        confirmBut.Why = () => Text("未选择！");
    }

    public void FlashData(IPicksFromStock row, IReadOnlyDictionary<int, int> stock)
    {
        (asks, objDic, choicedId) = (row, stock, -1);
        FlashList();
        base.FlashData();
        objScrollview.Reset();
        (window.Title, window.signIcon.sprite, window.photo.sprite, confirmBut.key) = row.Wants == StockKind.Soldiers
            ? (Text("army_garrison"), "shield", "photo/banner/watch", "army_post")
            : (Text("army_which_thing"), "type_supply", "photo/store", "area_ready");
    }

    /// <summary>
    /// Anything takes each id but 0 without looking it up. The other kinds need a row in
    /// itemDefData and an id up to 1999. Kinds overlap: 45 can be both Materials and Supplies, 1066
    /// only the latter of these two.
    /// </summary>
    public static bool Fits(StockKind wanted, int id)
    {
        if (wanted == StockKind.Anything) return id != 0;
        if (id > LastThing || !GameInfo.Instance.itemDefData.TryGetValue(id, out var item)) return false;
        return wanted switch
        {
            StockKind.Food => item.foodPoint > 0,
            StockKind.Medicine => item.drugPoint > 0,
            StockKind.Materials => id <= 49,
            StockKind.Supplies => id <= 1099,
            StockKind.Soldiers => id is >= 1700 and <= 1799,
            _ => false,
        };
    }

    void FlashList()
    {
        objList.Fill(objDic.Where(thing => thing.Value >= 1 && Fits(asks!.Wants, thing.Key)).ToList(),
            (ChoiceItemForGarrisonUnit cell, KeyValuePair<int, int> thing) => cell.FlashData(thing.Key, thing.Value, this));
        chosen.Active = choicedId >= 0;
        // With nothing chosen the description is hidden, and its old content can stay.
        if (choicedId < 0) return;
        // Soldier kinds are kept under the id less 1000: 1701 is looked up as 701. Where no row is
        // found, the worth is hidden.
        var isSoldier = GameInfo.Instance.soldierDefData.TryGetValue(choicedId - 1000, out var kind);
        (figure.sprite, words.text, worth.Object.Active) = (ChoiceItemForGarrisonUnit.PictureOf(choicedId), Things.About(choicedId), isSoldier);
        if (isSoldier) worth.Show(kind!);
    }

    public void OnChoiceObj(int id)
    {
        choicedId = id;
        FlashList();
    }

    public void OnConfirm()
    {
        // Tested here too, since this method is public and can be called without the button's
        // condition.
        if (choicedId < 0)
        {
            Notices.ShowLine(Text("未选择！"));
            return;
        }
        // Closes first, so that a window opened again by OnPicked isn't shut straight away.
        OnExit();
        asks?.OnPicked(choicedId);
    }
}
