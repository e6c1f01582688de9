/*
 * Shows whose land an area is. FlashData looks up the tribe by ID and stops if there is none;
 * otherwise Show writes texts and colours, and FlashDataAction lets badge and disc grow. ID has to
 * be set first.
 */
namespace Lamplight.Game.Tribes;

/// <summary>The badge over an area that belongs to a tribe. The disc behind it is as wide as their arm is long.</summary>
public sealed class AreaTribeUnit : Script
{
    /// <summary>
    /// Indexed by tribe ID, so Show works for 0 to 3 and throws beyond that.
    /// </summary>
    static readonly Colour[] Lands = [.. new[] { "5F86C9", "CB4A33", "74B64B", "F4C54C" }.Select(Colour.Parse)];

    public int ID;

    public Label belong = null!, friendliness = null!, military = null!;
    public Sprite icon = null!, range = null!;

    public void FlashData()
    {
        if (TribeSystem.InstanceOrNull?.GetTibeByTribeId(ID) is not { } tribe) return;
        Show(tribe.Friendliness, tribe.Military);
        // Military 2 gives the disc a scale of 2 * 0.4 + 4 = 4.8.
        Run(FlashDataAction(tribe.Military * .4f + 4));
    }

    void Show(int friends, int arms)
    {
        (icon.sprite, belong.text) = ("tribe_" + ID, $"{Text("belong")}: {Text("tribe_" + ID)}");
        (friendliness.text, friendliness.colour) = (friends.ToString(), friends < 0 ? Tones.Amber : Tones.Good);
        (military.text, military.colour) = (arms.ToString(), arms > Tribe.midMilitary ? Colour.White : Tones.Good);
        (range.colour, range.alpha) = (Lands[ID], arms * .06f + .15f);
    }

    IEnumerable<Wait> FlashDataAction(float rangeV)
    {
        // Both start at zero; the disc spreads after the 0.3 seconds that the badge needs to reach
        // full size.
        range.Object.Scale = Object.Scale = default;
        Object.ScaleTo(1, .3f);
        yield return Seconds(.3f);
        range.Object.ScaleTo(rangeV, 1);
        icon.Object.ShakeScale(.5f, .3f);
    }
}
