/*
 * Shows one entry of a stock, marks it if it is the window's choicedId, and gives its id to the
 * window on a click.
 */
namespace Lamplight.Game.Army;

/// <summary>Somebody or something that could be sent to a garrison.</summary>
public sealed class ChoiceItemForGarrisonUnit : Script
{
    public Sprite objIcon = null!;
    public Label objName = null!, objNum = null!;

    /// <summary>
    /// Soldiers have their pictures under their kind: 1704 gives figure/704, while 1066 stays 1066.
    /// </summary>
    public static string PictureOf(int id) => id is >= 1700 and < 1800 ? $"figure/{id - 1000}" : id.ToString();

    public void FlashData(int id, int count, ChoiceTypeWinForGarrison window)
    {
        (objIcon.sprite, objName.text, objNum.text) = (PictureOf(id), GUItool.NameOf(id), $"x{count}");
        var frame = Get<Frame>()!;
        (frame.selected, frame.Click) = (id == window.choicedId, () => window.OnChoiceObj(id));
    }
}
