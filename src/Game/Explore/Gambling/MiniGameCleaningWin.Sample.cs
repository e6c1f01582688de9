/*
 * Fills the page after a round with fixed figures, won or lost as isWin says, so that both looks
 * can be checked without playing.
 */
namespace Lamplight.Game.Explore;

public sealed partial class MiniGameCleaningWin : IHasSample
{
    /// <summary>Whether the sample shows a round that was won.</summary>
    public bool isWin = true;

    void IHasSample.ShowSample()
    {
        (winG.Active, failG.Active, rays.Active) = (isWin, !isWin, isWin);
        // One face-up 13 from each suit, whichever way the round went.
        foreach (var suit in (int[])[1, 2, 3, 4]) hand.AddPuke(suit, 13, isFront: true);
        (gain.text, gain.colour) = isWin ? ("+1600", Colour.Parse("FFD45A")) : ("-600", Tones.Bad);
        (curCapital.text, exploreCarriedMoney.text) = (isWin ? "2250" : "300", "3400");
        fillCaptial.Active = !isWin;
        needAddedCoinNum.text = "+700";
    }
}
