namespace Lamplight.Game.Explore;

/// <summary>
/// What can be seen of the place where people gamble: who stands there and how they take it, and the chips on the felt. What is
/// seen of the revolver stands in a file of its own.
/// </summary>
public sealed partial class GamblingDen : Script
{
    const float Below = -300; // the bunker's road: here no sky is needed
    const int MostChips = 90, ChipsInLayer = 36;
    const float View = 34;
    const float ChipHeight = .029f, ChipWidth = .2f;
    const int HatDealer = 4; // stakes his hat when he has nothing else left

    public Model room = null!, lamp = null!, hat = null!, napkin = null!;
    public Figure dealer = null!;
    public List<Figure> colleagues = [];
    public SceneObject crowd = null!, board = null!, pot = null!;

    public Eye eye = null!;

    float swings = 2; // degrees
    int sitting;

    public static GamblingDen Open(int gambler)
    {
        var den = Stage.Current.Resources.Make("Explore/Gambling/GamblingDen")!.Get<GamblingDen>()!;
        den.Object.Position = new Vector3(0, Below, 0);
        den.SitDown(gambler);
        return den;
    }

    protected override void Awake()
    {
        foreach (var sign in Object.All<Text3D>()) sign.text = sign.text.StartsWith("gamble_") ? Text(sign.text) : sign.text;
    }

    protected override void Update()
    {
        lamp.Object.Angles = new Vector3(0, 0, swings * MathF.Sin(.9f * Now));
        eye.fieldOfView = KeepsHeight.ViewFor(View);
    }

    /// <summary>One keeps the table, the other four look on.</summary>
    void SitDown(int gambler)
    {
        sitting = gambler;
        var others = Dealer.All.Where(other => other.ID != gambler).ToList();
        foreach (var (i, colleague) in colleagues.Index())
        {
            colleague.Object.Active = i < others.Count;
            if (i < others.Count) colleague.look = LookOf(others[i].ID);
        }
        Rest();
    }

    static string LookOf(int gambler) => $"p.NPC{gambler + 1}";

    public void Rest()
    {
        (hat.Object.Active, napkin.Object.Active) = (false, false);
        dealer.look = LookOf(sitting);
        dealer.Play("type");
        for (var i = 0; i < colleagues.Count; i++) colleagues[i].Play(i < 2 ? "wait" : "idle");
    }

    /// <summary>Whoever keeps the table is glad or not; colleagues are always for whoever isn't him.</summary>
    public void Show(bool playerWins)
    {
        dealer.Play(playerWins ? "type" : "cheer");
        foreach (var colleague in colleagues) colleague.Play(playerWins ? "cheer" : "wait");
        if (!playerWins) return;
        var shower = new SceneObject("fx_winChips", Object) { Position = new Vector3(0, 1.4f, -.6f) };
        shower.Add(new Effect { use = "fx_winChips" });
        shower.Destroy(after: 3);
        if (sitting != HatDealer) return;
        hat.Object.Active = true;
        dealer.look += ".bare";
    }

    public void ClearPot()
    {
        foreach (var chip in pot.Children.ToArray()) chip.Destroy();
    }

    /// <summary>A stake is a handful of chips.</summary>
    public void AddChips(int kind, int count)
    {
        for (var i = 0; i < count; i++) AddChip(kind);
    }

    /// <summary>From the middle outwards, and the next layer on top.</summary>
    void AddChip(int kind)
    {
        var count = pot.Children.Count;
        if (count >= MostChips) return;
        // Like the seeds of a sunflower: no two lie in one place.
        var (height, place) = (count / ChipsInLayer, count % ChipsInLayer);
        var (sin, cos) = MathF.SinCos(place * 2.4f + height);
        var radius = ChipWidth * MathF.Sqrt(place) / (1 + .3f * height);
        new SceneObject("chip", pot)
        {
            Position = new Vector3(cos * radius, height * ChipHeight, sin * radius * .8f), Angles = new Vector3(0, place * 40, 0),
        }
            .Add(new Model { use = $"chip.{kind}" });
    }
}
