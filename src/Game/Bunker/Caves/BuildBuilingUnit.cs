/*
 * Fills one card from a NewRoomOrder made for the room's id, which decides whether the kind is
 * known and supplies the numbers. An unknown kind is greyed out, and its counts and tip are
 * withheld.
 */
namespace Lamplight.Game.Bunker;

/// <summary>A kind of room that could be built: a photograph, its name, how many stand and how many may.</summary>
public sealed class BuildBuilingUnit : Script
{
    public Sprite photo = null!, buildingIcon = null!;
    public Label buildingName = null!, curNum = null!, unActiveTip = null!;
    public SceneObject unActiveSign = null!;

    public int id;

    public void FlashData(int id)
    {
        this.id = id;
        var order = new NewRoomOrder(id);
        var (number, isKnown) = (id.ToString(), order.IsKnown);
        (photo.sprite, buildingIcon.sprite, buildingName.text) = ("room/" + number, number, Text(number));
        // Starts at 200; 199 still has its plain name.
        if (id > 199) buildingName.text += $" ({Text("太空")})";
        photo.grey = buildingIcon.grey = !isKnown;
        unActiveSign.Active = !isKnown;
        curNum.text = isKnown ? $"{order.Standing}/{order.Allowed}" : "";
        curNum.colour = order.Standing < order.Allowed ? Tones.Good : Tones.Dim;
        Get<Widget>()!.Tip = !isKnown ? null : () => string.Format(Text("room_counts"), order.Standing, order.Allowed)
            + (order.Allowed < order.MostEver ? "\n" + Text("科研中心研究可解锁更多建造数量") : "");
        // With 2 standing, 2 allowed and 4 at the very most, the count reads "2/2" in the dim
        // colour and this line mentions the 4. A kind that can only ever stand once gets no such
        // hint.
        unActiveTip.text = !isKnown ? Text("科技未研究")
            : order.MostEver > 1 && order.Allowed < order.MostEver ? string.Format(Text("build_more_later"), order.MostEver)
            : "";
    }
}
