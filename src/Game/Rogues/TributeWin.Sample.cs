/*
 * Shows the fee window with 600 coins, the fee at research level 4.
 */
namespace Lamplight.Game.Rogues;

public sealed partial class TributeWin : IHasSample
{
    public void ShowSample() => Show(coinNum: 600);
}
