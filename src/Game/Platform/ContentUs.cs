namespace Lamplight.Game.Platform;

/// <summary>The box by the stairs: complaints, ideas, and the codes that are good for water.</summary>
public sealed class ContentUs : PanelBase<ContentUs>
{
    const string LastClaim = "giftCode"; // year × 1000 + day of the year
    const int LastGiftDay = 259, FirstCode = 1000, LastCode = 999_999;
    const int RadioFrom = 14; // days in the bunker; before that, water lasts and there is enough to read
    static readonly int[] Rewards = [300, 300, 300, 500, 1000];

    /// <summary>The five codes of a day of the year.</summary>
    public sealed class GiftDay
    {
        public int ID, a, b, c, d, e;
        public int[] Codes => [a, b, c, d, e];
    }

    public TextInput input = null!;
    public Button sentMsgBut = null!;
    public Label codes = null!;

    Dictionary<int, int[]>? giftNumDic;
    (int Date, int Code) heard;

    /// <summary>Read when somebody first opens the box; most never do.</summary>
    Dictionary<int, int[]> Gifts => giftNumDic ??=
        TableFile.Records<GiftDay>("giftCodes").ToDictionary(row => row.ID, row => row.Codes);

    int Today => Clock.Calendar.Year * 1000 + Clock.Calendar.DayOfYear;

    /// <summary>A claim of a year that is still to come doesn't count: the clock was wrong then.</summary>
    bool HasClaimedThisYear => Stage.Store.Int(LastClaim) / 1000 == Clock.Calendar.Year;
    bool IsClaimed => HasClaimedThisYear && Stage.Store.Int(LastClaim) >= Today;

    protected override void Start() => sentMsgBut.Click = OnSentMsg;

    public override void FlashData()
    {
        base.FlashData();
        codes.Active = !IsClaimed && Gifts.ContainsKey(Clock.Calendar.DayOfYear);
        codes.text = heard.Date == Today ? string.Format(Text("letterbox_heard"), heard.Code) : Text("letterbox_codes");
    }

    /// <summary>
    /// On a date that has codes the radio reads out one of the small ones, on the first morning of the bunker that falls on it. Each
    /// pays for six crews, so whoever has had one this year hears no more.
    /// </summary>
    public void ListenForCode(int day)
    {
        if (day < RadioFrom || heard.Date == Today || HasClaimedThisYear || !Gifts.TryGetValue(Clock.Calendar.DayOfYear, out var valid)) return;
        heard = (Today, Chance.Pick(valid[..3]));
        InfoTipManager.Tell(string.Format(Text("gift_code_heard"), heard.Code), seconds: 60)?.ShowWayTo(FlashData);
    }

    void OnSentMsg()
    {
        if (input.text.Length == 0) Notices.ShowLine("输入为空");
        else if (!IsGiftNum(input.text, out var code)) Keep(input.text);
        else if (Clock.Calendar.DayOfYear > LastGiftDay) Notices.ShowLine("礼包码发送完毕");
        else if (JudgeGiftNum(code)) Finish();
    }

    static bool IsGiftNum(string text, out int code) => int.TryParse(text, out code) && code is >= FirstCode and <= LastCode;

    /// <summary>Nothing leaves this machine by itself: the letter lies in the log, which a player can send along.</summary>
    void Keep(string letter)
    {
        Log("Letter to the makers: " + letter);
        AnalyticsCount.InstanceOrNull?.SendMsg(letter, 0);
        Notices.ShowLine("信息发送完成！");
        Finish();
    }

    /// <summary>Pays a code of today, once a day.</summary>
    bool JudgeGiftNum(int code)
    {
        if (!Gifts.TryGetValue(Clock.Calendar.DayOfYear, out var valid) || Array.IndexOf(valid, code) is not (>= 0 and var place))
        {
            Notices.ShowLine("今日礼包码输入错误");
            return false;
        }
        if (IsClaimed)
        {
            Notices.ShowLine("今日礼包码已领取");
            return false;
        }
        GameInfo.Instance.AddOrSubDiamond(Rewards[place]);
        Notices.ShowTip(Text("获得") + GUItool.Amount(Ids.diamondID, Rewards[place]));
        Stage.Store.Set(LastClaim, Today);
        return true;
    }

    void Finish()
    {
        input.text = "";
        OnExit();
    }
}
