using System.Text.RegularExpressions;

namespace Lamplight.Game.Tests.Balance;

/// <summary>
/// What comes to the player by itself, and not as the answer to what he has just done: notices, people at the gate who want to
/// know something, and windows or talks. It looks at each frame, since many a line is gone after a moment.
/// </summary>
sealed class Interruptions : Script
{
    const float AnswersTake = .5f; // seconds after a tap or a look round
    const int Commonest = 6;

    enum Kind { Notice, Visit, Window }

    readonly List<(Kind Kind, string What)> came = [];
    HashSet<object> inSight = [];
    Keeper? keeper;
    float actedAt = float.NegativeInfinity;

    public static Interruptions Of(Play play, Keeper? keeper = null)
    {
        var all = play.Make<Interruptions>();
        all.keeper = keeper;
        keeper?.Looked += () => all.actedAt = all.Clock.RealNow;
        return all;
    }

    protected override void LateUpdate()
    {
        if (Stage.Input.Touches.Count > 0 || keeper is { IsBusy: true }) actedAt = Clock.RealNow;
        var now = InSight().DistinctBy(thing => thing.Thing).ToList();
        if (Clock.RealNow - actedAt > AnswersTake)
            came.AddRange(now.Where(thing => !inSight.Contains(thing.Thing)).Select(thing => (thing.Kind, thing.What)));
        inSight = [.. now.Select(thing => thing.Thing)];
    }

    IEnumerable<(Kind Kind, object Thing, string What)> InSight() =>
        Notices().Select(notice => (Kind.Notice, notice.Thing, notice.Words))
            .Concat(Visitors.Instance.allClientsList
                .Where(visitor => visitor.Exists() && visitor is { eventData.isPaidFor: false, actionState: ActionState.waitForEvent })
                .Select(visitor => (Kind.Visit, (object)visitor, "" + visitor.eventData!.type)))
            .Concat(Windows().Select(window => (Kind.Window, (object)window, WhoseIs(window))));

    /// <summary>The feed and the signs above it, the line at the top, and whatever rises over the bunker for some seconds.</summary>
    IEnumerable<(object Thing, string Words)> Notices()
    {
        var feed = InfoTipManager.Instance;
        foreach (var notice in feed.infoList.Concat(feed.topUnitList))
            if (notice.data is { mis: null } data) yield return (notice, data.infoContent);
        if (BannerForTop.Instance is { IsFree: false } banner) yield return (banner.tipStr, banner.tipStr);
        foreach (var line in WarringPanel.Instance.view.Children)
            if (line.Active && line.Get<MessageLine>() is { } warning) yield return (warning, warning.content.text);
        popups ??= Stage.Objects.Every<ShowTipInHome>()[0].Object;
        foreach (var popup in popups.Children)
            if (popup.Get<HomePopup>() is { Waits: false } card) yield return (card, string.Join(" ", popup.All<Label>(alsoHidden: false).Select(label => label.Shown)));
    }

    SceneObject? popups;

    IEnumerable<Script> Windows()
    {
        if (GuidPanel.Instance.IsOpen) yield return GuidPanel.Instance;
        if (Stage.Screen.Veils == 0) yield break;
        foreach (var veil in Stage.Objects.Every<Modal>())
            if (veil.Object.IsShown && veil.Object.GetAbove<InfoDetailShowWin>() == null) yield return veil; // nobody reads that unasked
    }

    static string WhoseIs(Script window) => window.Object.Path.Replace("/view", "").Replace("/mask", "");

    /// <summary>The same sentence about somebody else, or about more of it, is of the same kind. "Learnt" and "Stolen" say enough.</summary>
    static string WithoutNames(string words) =>
        Regex.Replace(words, @"\W*\b([A-Z]\w*|\w*\d\w*)", "").Trim() is { Length: > 6 } rest ? rest : words.Split(' ')[0];

    /// <summary>Since it was last told.</summary>
    public string Tell()
    {
        var often = came.GroupBy(one => one.Kind == Kind.Notice ? WithoutNames(one.What) : one.What)
            .Where(one => one.Count() > 1).OrderByDescending(one => one.Count()).Take(Commonest);
        var told = $"came by themselves: {Count(Kind.Notice)} notices, {Count(Kind.Visit)} visits, {Count(Kind.Window)} windows; most often "
            + string.Join("; ", often.Select(one => $"{one.Key} x{one.Count()}"));
        came.Clear();
        return told;

        int Count(Kind kind) => came.Count(one => one.Kind == kind);
    }
}
