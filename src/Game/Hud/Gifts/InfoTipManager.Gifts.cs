namespace Lamplight.Game.Hud;

// Seven gifts for the first seven days on which the game is played, one a day.
public sealed partial class InfoTipManager
{
    const string FirstDayKey = "starDayGiftKey", NextDayKey = "dayGift_", TakenKey = "dayGift_Geted_";
    const int Gifts = 7, FirstGiftRow = 180;

    public static readonly string[] dayTitle = ["第一天", "第二天", "第三天", "第四天", "第五天", "第六天", "第七天"];

    public Button dayGiftBut = null!;
    public Sprite dayGiftPicture = null!;
    /// <summary>0 gives the first gift again and again, 1 gives each in its turn.</summary>
    public int dayIndex = 1;
    public int dayGift_GetedIndex;

    bool hideDayGif;

    int Today => Clock.Calendar.DayOfYear;

    void StartGifts()
    {
        dayGiftBut.Active = false;
        dayGiftBut.Click = dayGiftPicture.Click = ShowDayGiftWin;
        if (!Stage.Store.Has(FirstDayKey)) Stage.Store.Set(FirstDayKey, Today);
        Run(OfferSoon());
    }

    IEnumerable<Wait> OfferSoon()
    {
        yield return Seconds(101);
        FlashDayGif();
    }

    /// <summary>Shows the gift's button when the next one is due.</summary>
    public void FlashDayGif()
    {
        var next = Stage.Store.Has(NextDayKey) ? Stage.Store.Int(NextDayKey) : Today;
        dayGift_GetedIndex = Stage.Store.Int(TakenKey);
        var isDue = Today >= next || Today < next - 1; // a new year begins to count anew
        dayGiftBut.Active = isDue && dayGift_GetedIndex < Gifts && !hideDayGif;
        if (dayGiftBut.Active) dayGiftBut.key = dayTitle[dayGift_GetedIndex];
    }

    void ShowDayGiftWin()
    {
        if (dayGift_GetedIndex >= Gifts) return;
        var row = dayIndex < 1 ? FirstGiftRow : FirstGiftRow + dayGift_GetedIndex;
        if (GameInfo.Instance.storeDefData.TryGetValue(row, out var gift)) SevenDayGifWin.Instance.FlashData(gift.GetOutputDic());
    }

    public void SaveCurDayGif()
    {
        hideDayGif = true;
        Stage.Store.Set(NextDayKey, Today + 1);
        Stage.Store.Set(TakenKey, dayGift_GetedIndex + 1);
        FlashDayGif();
    }
}
