/*
 * Fills a badge with fixed values chosen by its index, so that badges side by side show good and
 * bad moods, marks and arrows.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class TribeTopShow : IHasSample
{
    /// <summary>
    /// One row per index, 0 to 4; an index beyond that throws.
    /// </summary>
    static readonly (int Friends, int Arms, string Mark, int Hearts, int Swords)[] Samples =
        [(34, 2, "", 1, 0), (12, 4, "备", 0, 1), (61, 1, "联", 1, 1), (-18, 1, "饥", -1, -1), (-40, 3, "", 0, 0)];

    void IHasSample.ShowSample()
    {
        var (friends, arms, letter, hearts, swords) = Samples[index];
        (tribeIcon.sprite, tribeName.text) = ("tribe_" + index, Text("tribe_" + index));
        (friendliness.text, military.text, disasterLabel.text) = ($"{friends:+0;-0;0}", arms.ToString(), Text(letter));
        (friendliness.colour, military.colour) = (friends < 0 ? Tones.Amber : Tones.Good, arms > 3 ? Colour.White : Tones.Good);
        mark.Active = letter != "";
        Show(chengedFriendLinss, hearts);
        Show(chengedMilitary, swords);

        // No change hides the arrow; otherwise only the sign counts, so -1 points down.
        static void Show(Sprite arrow, int change) => (arrow.Active, arrow.sprite) = (change != 0, change > 0 ? "up" : "down");
    }
}
