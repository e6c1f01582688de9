/*
 * Fills in only the price label, with a fixed 20,000, without asking Airships.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class BuyFeitingUnit : IHasSample
{
    void IHasSample.ShowSample() => cost.text = MyTool.GetNumMathStr(20_000, 1);
}
