namespace Lamplight.Game.Buildings;

/// <summary>The wishes of the living area: at most four, new ones each week.</summary>
public sealed class LiveAreaMisWin : Script
{
    /// <summary>Who speaks for the street. The same wish always comes from the same face.</summary>
    static readonly int[] Neighbours = [310, 411, 902, 320, 200, 340, 260, 412, 210, 280];

    public Grid rows = null!;
    public Label left = null!;

    static LiveArea Area => HomeFieldManager.Instance.liveArea!;

    protected override void Awake() =>
        left.Text = () => string.Format(Text("area_wishes_left"), 7 - (int)TimeSystem.Instance.curDay % 7);

    public void FlashData()
    {
        if (Area.data.misList.Count == 0) Area.FlashNewMisList();
        rows.Fill(Area.data.misList, (WishUnit row, MissionData wish) => row.Show(Neighbours[wish.ID % Neighbours.Length], wish, this));
    }
}
