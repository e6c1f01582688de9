/*
 * Fits a titled grid of icons to a given width, then sets its own height from the rows that the
 * things fill, so width comes first and height last.
 */
namespace Lamplight.Game.World;

/// <summary>A heading and the things under it, as many rows as they need.</summary>
public sealed class ThingsRow : Script
{
    const float Cell = 140, Gap = 10, Heading = 56;

    public Label title = null!;
    public Grid things = null!;

    public void Show(ThingList list, float width)
    {
        Get<Widget>()!.size.X = width;
        title.At = title.At with { X = (title.size.X - width) / 2 };
        // The last cell needs no gap after it: 590 wide gives 600 / 150 = 4 columns. Below 140
        // there would be none, and the rows divide by this.
        things.columns = (int)((width + Gap) / (Cell + Gap));
        things.size.X = things.columns * (Cell + Gap) - Gap;
        title.text = list.Title;
        things.Fill(list.Things, (ObjUnit cell, KeyValuePair<int, int> thing) =>
        {
            cell.ShowAtRest(thing.Key, thing.Value);
            cell.objIcon.sprite = thing.Key == Ids.coinID
                ? "coin"
                : SoldierKinds.IsSoldier(thing.Key) ? ChoiceItemForGarrisonUnit.PictureOf(thing.Key)
                : GameInfo.Instance.monsterDefData.ContainsKey(thing.Key) ? "actor/" + thing.Key : thing.Key.ToString();
        });
        // Rounds up: 5 things in 4 columns make 2 rows, no things make 0.
        var rows = (list.Things.Count() + things.columns - 1) / things.columns;
        things.size.Y = rows * (Cell + Gap);
        // Positions count from the middle, so the grid sinks by half the heading.
        things.At = new Vector2(0, -Heading / 2);
        Get<Widget>()!.size.Y = Heading + things.size.Y;
        title.At = title.At with { Y = things.size.Y / 2 };
    }
}
