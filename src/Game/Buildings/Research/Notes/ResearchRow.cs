namespace Lamplight.Game.Buildings;

/// <summary>A research that can be had at once by whoever has done enough of something: what it brings, and what it takes.</summary>
public abstract class ResearchRow : Script
{
    const int MostThings = 4;

    public Sprite icon = null!, typeSign = null!;
    public Label title = null!, does = null!, techPointNum = null!;
    public Grid opens = null!;
    public Widget hasActivedSign = null!;
    public Button activeBut = null!;

    protected ScienceData data = null!;

    protected static ResearchCenter Centre => GameInfo.Instance.researchCenter!;

    /// <summary>What the bunker has of it, and how much this one takes.</summary>
    protected abstract int Have { get; }
    protected abstract int Need { get; }
    /// <summary>The key of what is lacking.</summary>
    protected abstract string Lack { get; }
    protected abstract void Pay();
    protected abstract IEnumerable<int> Things { get; }

    protected override void Awake()
    {
        activeBut.Click = OnActive;
        activeBut.Enabled = () => Have >= Need;
        activeBut.Why = () => Text(Lack);
        Get<Frame>()!.Click = () => TechInfoWin.Instance.FlashData(data);
    }

    public void FlashData(ScienceData research)
    {
        data = research;
        (icon.sprite, title.text, does.text) = (ResearchSign.PictureOf(research), ResearchSign.NameOf(research), Text("SCAttr_" + research.ID));
        typeSign.sprite = "scType_" + research.type;
        (techPointNum.text, techPointNum.colour) = ($"{Have}/{Need}", Have >= Need ? Tones.Text : Tones.Bad);
        (hasActivedSign.Active, activeBut.Active) = (research.IsDone, !research.IsDone);
        opens.Fill(Things.Take(MostThings), (thing, id) => thing.Get<Sprite>()!.sprite = id.ToString());
    }

    void OnActive()
    {
        if (data.IsDone || !data.IsOpen || Have < Need) return;
        Pay();
        Centre.ActiveScience(data);
        FlashData(data);
    }
}
