namespace Lamplight.Game.Screens;

/// <summary>The upper part of a room's panel: a photograph of the room, its name and level, and what it lives on.</summary>
public sealed class RoomBanner : Script
{
    public Sprite photo = null!, kind = null!;
    public Label title = null!, level = null!, facts = null!;

    /// <summary>The name as a row of factories bears it: "#2 Food factory".</summary>
    public void Show(Building room)
    {
        Show(room.ID, room.data.level);
        if (!room.IsManned) photo.sprite = photo.sprite.Replace("room/", "empty/");
        title.text = room.NumberedName;
        PlaceLevel();
    }

    public void Show(int id, int roomLevel)
    {
        var number = id.ToString();
        (photo.sprite, kind.sprite, title.text) = (Building.LookOf(id, roomLevel).Replace("room.", "room/"), number, Text(number));
        level.text = GUItool.Level(roomLevel);
        PlaceLevel();
    }

    void PlaceLevel() => level.PutBehind(title, 24);
}
