namespace Lamplight.Game.Buildings;

/// <summary>The wishes of the living area: at most four, new ones each week.</summary>
public sealed class LiveAreaMisWin : Script
{
    /// <summary>Who speaks for the street. The same wish always comes from the same face.</summary>
    static readonly int[] Neighbours = [310, 411, 902, 320, 200, 340, 260, 412, 210, 280];

    public Grid rows = null!;
    public Label left = null!;

    Every second = new(1);

    static LiveArea Area => HomeFieldManager.Instance.liveArea!;

    protected override void Awake() =>
        left.Text = () => string.Format(Text("area_wishes_left"), 7 - (int)TimeSystem.Instance.curDay % 7);

    /// <summary>Deeds go on counting while the page is open, and a new week brings new wishes.</summary>
    protected override void Update()
    {
        if (second.Due()) FlashData();
    }

    public void FlashData()
    {
        if (Area.data.misList.Count == 0) Area.FlashNewMisList();
        rows.Fill(Area.data.misList, (WishUnit row, MissionData wish) => row.Show(Neighbours[wish.ID % Neighbours.Length], wish, this));
    }
}
