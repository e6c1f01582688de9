/*
 * Calls customers by radio and saves by hand, and afterwards rests the button that was used
 * through a coroutine. InitAskClientG restores the day's count of free calls from the store, and
 * OnAskLostClient lowers it and stores it again. FlashCallClientBut only redraws from freeAskNum
 * and the current popularity, so the display follows a change of either only once it is called.
 */
namespace Lamplight.Game.Hud;

// Calling customers by radio, once a day for nothing and then for popularity; and saving by hand.
public sealed partial class MainUIPanel
{
    const string AskClientKey = "askClientKey";
    const int CallPrice = 50;

    public Button callClientBut = null!, saveBut = null!;
    public Label askCostG = null!, freeAskCostG = null!;

    /// <summary>Free calls left today; below 1 calls cost popularity.</summary>
    public int freeAskNum = 1;

    /// <summary>The button is there, and the next call can be paid.</summary>
    public bool CanCall => callClientBut.Active && (freeAskNum > 0 || GameInfo.Instance.curPopularity >= CallPrice);

    int Today => Clock.Calendar.DayOfYear;

    void InitAskClientG()
    {
        // The entry reads day_left: "200_0" leaves no free call on day 200, but one on day 201.
        // Text that doesn't split into two whole numbers leaves the field as it was.
        var parts = Stage.Store.Text(AskClientKey).Split('_');
        if (parts.Length == 2 && int.TryParse(parts[0], out var day) && int.TryParse(parts[1], out var left))
            freeAskNum = day == Today ? left : 1;
        freeAskCostG.Text = () => $"{Text("free")}x{freeAskNum}";
        FlashCallClientBut();
    }

    public void FlashCallClientBut()
    {
        var popularity = (int)GameInfo.Instance.curPopularity;
        askCostG.Active = freeAskNum < 1;
        freeAskCostG.Active = freeAskNum > 0;
        askCostG.text = $"{popularity}/{CallPrice}";
        askCostG.colour = popularity < CallPrice ? Tones.Bad : Tones.Good;
        callClientBut.style = freeAskNum < 1 && popularity < CallPrice ? "round" : "round.red";
    }

    public void OnAskLostClient()
    {
        var bunker = HomeFieldManager.Instance;
        var game = GameInfo.Instance;
        if (!Customers.Instance.CanCallLotsClient()) return;
        // Read before the count drops, since the last free call takes it from 1 to 0 and would
        // otherwise be charged.
        var isPaid = freeAskNum < 1;
        if (isPaid && game.curPopularity < CallPrice)
        {
            popularity.Object.ShakeScale(.3f, .3f);
            Notices.ShowLine("lackPopularit");
            return;
        }
        // Payment and count come only after this, so a refused call costs nothing.
        if (!Customers.Instance.AskALotsClientByRadio(false)) return;
        if (isPaid) game.AddOrSubPopularity(-CallPrice);
        freeAskNum--;
        Stage.Store.Set(AskClientKey, $"{Today}_{freeAskNum}");
        Run(RestCallButton());
    }

    IEnumerable<Wait> RestCallButton()
    {
        callClientBut.Active = false;
        yield return Seconds(1);
        FlashCallClientBut();
        (callClientBut.Active, callClientBut.alpha) = (true, 0);
        callClientBut.FadeTo(1, .3f);
    }

    public void SaveGame()
    {
        if (!ArchiveInfo.Instance.MaySave)
        {
            Notices.ShowLine(Text("打完再存"));
            return;
        }
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        ArchiveInfo.Instance.TellWhenWritten("存档完成");
        Run(RestSaveButton());
    }

    IEnumerable<Wait> RestSaveButton()
    {
        yield return Seconds(.05f);
        saveBut.Active = false;
        // The button stays hidden for 30 seconds after a save; a refused save returns before this
        // starts.
        yield return Seconds(30);
        saveBut.Active = true;
    }
}
