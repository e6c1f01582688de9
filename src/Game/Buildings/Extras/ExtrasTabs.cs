namespace Lamplight.Game.Buildings;

/// <summary>Over the list of what a room can make: the way to its extras, as soon as the first of them could be bought.</summary>
public sealed class ExtrasTabs : Script
{
    public string key = ""; // what the list is called
    public SceneObject title = null!; // its usual one
    public Widget page = null!, extras = null!; // the list, and what takes its place
    public Toggle goodsTab = null!, extrasTab = null!;
    public Grid rows = null!;

    protected override void Awake()
    {
        goodsTab.key = key;
        extrasTab.Changed = Turn;
    }

    /// <summary>The window has opened for this room.</summary>
    /// <param name="changed">Another extra is in use.</param>
    public void Show(Building room, Action changed)
    {
        Object.Active = room.KnowsExtras;
        title.Active = !Object.Active;
        goodsTab.Choose();
        Turn(toExtras: false);
        rows.Fill(Object.Active ? room.data.setDataList : [], (BuildingSetUnit row, SetData extra) =>
        {
            row.Changed = changed;
            row.FlashData(extra);
        });
    }

    /// <summary>Both take as much room, so that the tabs stay under the mouse.</summary>
    void Turn(bool toExtras)
    {
        rows.FitHeight();
        extras.size.Y = rows.size.Y = MathF.Max(rows.size.Y, page.size.Y);
        (page.Active, extras.Active) = (!toExtras, toExtras);
    }
}
