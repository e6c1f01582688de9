/*
 * Shows the badge in one of five invented states, picked by index, which must be 0 to 4.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class TribeTopShow : IHasSample
{
    /// <summary>
    /// For Hearts and Swords the sign decides: above 0 points up, below 0 down, and 0 hides the
    /// arrow.
    /// </summary>
    static readonly (int Friends, int Arms, string Mark, int Hearts, int Swords)[] Samples =
        [(34, 2, "", 1, 0), (12, 4, "备", 0, 1), (61, 1, "联", 1, 1), (-18, 1, "饥", -1, -1), (-40, 3, "", 0, 0)];

    void IHasSample.ShowSample()
    {
        var (friends, arms, letter, hearts, swords) = Samples[index];
        Show(friends, arms, Text(letter));
        ShowChange(chengedFriendLinss, hearts);
        ShowChange(chengedMilitary, swords);
    }
}
