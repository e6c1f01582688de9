/*
 * Plays the tour as a routine that its caller steps through. Awake must read the laid-out icon
 * positions before Prepare moves the icons, since Show later flies them back there. FlashData
 * hides the main panel, runs Show beside itself and waits for its end or for a tap, which only
 * switches view off. Icons, arrows and stored positions share one index.
 */
namespace Lamplight.Game.Defence;

/// <summary>Shows once what a turret can carry: gun after gun appears, and all of them fly to their mounts. A tap ends it.</summary>
public sealed class ShowBatteryAdminWin : Manager<ShowBatteryAdminWin>
{
    const int Columns = 4;
    const float Large = 1.4f, Small = 0.9f, LooksOn = 2.5f;
    static readonly int[] posYList = [-375, -125, 125, 375];

    public Widget view = null!, battery = null!;
    public List<Sprite> adminIconList = [], arrowList = [];

    readonly List<Vector2> oriPosList = [];

    protected override void Awake()
    {
        oriPosList.AddRange(adminIconList.Select(icon => icon.At));
        view.Click = () => view.Active = false;
    }

    /// <summary>Runs until it is over or the player has seen enough.</summary>
    public IEnumerable<Wait> FlashData()
    {
        Prepare();
        MainUIPanel.InstanceOrNull?.ShowOrHide(false);
        view.Active = true;
        var show = Run(Show());
        while (show.IsRunning && view.Active) yield return NextFrame;
        // After a tap Show is still under way and would go on starting tweens.
        show.Stop();
        view.Active = false;
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
    }

    void Prepare()
    {
        battery.alpha = 0;
        for (var i = 0; i < adminIconList.Count; i++)
        {
            var icon = adminIconList[i];
            // Tweens left from a show cut short would fight the starting values set below.
            icon.Object.StopTweens();
            icon.sprite = "skillAtlas/" + i;
            // Rows of four, downwards: icon 5 is in column 1, row 1, at (-125, 20).
            icon.At = new Vector2(posYList[i % Columns], 420 - 400 * (i / Columns));
            icon.Object.Scale = Vector3.Zero;
            NameOf(icon).key = "weapon_" + i;
            arrowList[i].alpha = 0;
        }
    }

    static Label NameOf(Sprite icon) => icon.Object.Find("weapon")!.Get<Label>()!;

    IEnumerable<Wait> Show()
    {
        foreach (var icon in adminIconList)
        {
            icon.Object.ScaleTo(Large, 0.2f).Ease(Ease.OutBack);
            // Half of the 0.2 seconds an icon takes to grow, so neighbours overlap.
            yield return Seconds(0.1f);
        }
        yield return Seconds(1);
        battery.FadeTo(1, 0.5f).After(0.5f);
        for (var i = 0; i < adminIconList.Count; i++)
        {
            adminIconList[i].MoveTo(oriPosList[i], 0.3f);
            adminIconList[i].Object.ScaleTo(Small, 0.3f);
            arrowList[i].FadeTo(1, 0.5f).After(0.5f);
            yield return NextFrame;
        }
        yield return Seconds(LooksOn);
    }
}
