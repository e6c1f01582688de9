namespace Lamplight.Game.Rocket;

/// <summary>The old plan of a room, white on blue; or the nail on which it could hang.</summary>
public sealed class PlanCard : Script
{
    public Sprite drawing = null!;
    public Label room = null!;

    public void Show(int id, bool isFound)
    {
        (drawing.sprite, drawing.Active) = ("empty/" + id, isFound);
        (room.text, room.colour) = (GUItool.NameOf(id), isFound ? Tones.Text : Tones.Dim);
    }
}
