/*
 * Shows the badge with fixed numbers, without looking up a tribe or running the animation.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class AreaTribeUnit : IHasSample
{
    void IHasSample.ShowSample() => Show(friends: 61, arms: 2);
}
