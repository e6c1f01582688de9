/*
 * Shows the letterbox as a sample, with no texts filled in here.
 */
namespace Lamplight.Game.Platform;

public sealed partial class ContentUs : IHasSample
{
    void IHasSample.ShowSample() => HideOrShow(true);
}
