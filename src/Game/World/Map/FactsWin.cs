namespace Lamplight.Game.World;

/// <summary>Some things under a heading, such as what an army carries.</summary>
public readonly record struct ThingList(string Title, IEnumerable<KeyValuePair<int, int>> Things);

/// <summary>
/// Tells what is known about something on the map: a few lines, and whom and what it has. It is asked again each second, and closes
/// when that is gone.
/// </summary>
public abstract class FactsWin<T> : PanelBase<T> where T : FactsWin<T>
{
    public Window window = null!;
    public Grid facts = null!, lists = null!;
    public Button order = null!;

    Every second = new(1);

    /// <summary>What it tells about; none when that is gone.</summary>
    protected abstract bool Exists { get; }
    protected abstract string Title { get; }
    protected virtual string Note => "";
    /// <summary>The photograph behind the title.</summary>
    protected virtual string Picture => "";

    /// <summary>" · Fog", to stand behind something else.</summary>
    protected static string WeatherOver(Disaster weather) => weather == Disaster.fine ? "" : "  ·  " + Text(weather.ToString());

    protected abstract IEnumerable<Gain> Facts { get; }
    protected virtual IEnumerable<ThingList> Lists => [];

    /// <summary>What can be done from here, if anything: words, icon and deed.</summary>
    protected virtual (string Key, string Icon, Action Do)? Order => null;

    protected override void Start() => order.Click = () =>
    {
        HideOrShow(false);
        Order?.Do();
    };

    /// <summary>Where it is, if it is in one place.</summary>
    protected virtual Vector3? Place => null;

    protected void Open()
    {
        base.FlashData(); // first, since its lists are as wide as it is
        Fill();
        view.Get<StandsAside>()?.OpenFor(Place ?? default);
        if (Place is { } place && WorldCamContral.InstanceOrNull is { } eye) window.AtTop = Stage.Screen.ToUi(place, eye.cam).Y < 0;
    }

    protected override void Update()
    {
        if (!IsOpen || !second.Due()) return;
        if (Exists) Fill();
        else OnExit();
    }

    protected virtual void Fill()
    {
        (window.Title, window.Note, window.photo.sprite) = (Title, Note, Picture);
        var known = Facts.ToList();
        var isPlain = known.TrueForAll(fact => fact.Added.Length == 0);
        facts.Fill(known, (GainLine line, Gain fact) => line.Show(fact, isPlain, facts.size.X));
        lists.Fill(Lists.Select(list => list with { Things = [.. list.Things.Where(thing => thing.Value > 0)] }).Where(list => list.Things.Any()),
            (ThingsRow row, ThingList list) => row.Show(list, lists.size.X));
        lists.Active = lists.Cells.Count > 0; // else no second column begins with them
        order.Active = Order != null;
        if (Order is { } possible) (order.text, order.icon) = (Text(possible.Key), possible.Icon);
    }
}

/// <summary>Tells about one of the units on the map, as long as that is there.</summary>
public abstract class FactsWin<T, TUnit> : FactsWin<T> where T : FactsWin<T, TUnit> where TUnit : MapUnit
{
    protected TUnit About { get; private set; } = null!;

    protected override bool Exists => About.Exists();
    protected override Vector3? Place => About.Seen;

    public void FlashData(TUnit unit)
    {
        About = unit;
        Open();
    }
}
