/*
 * Shows a plan of 12 out of 20: the slider stands at 0.6, and the last eight pictures are faint
 * and grey.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class SetItemNumWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        const int planned = 12, most = 20;
        view.Active = true;
        numLabel.text = $"{Text("计划生产数量")}: {planned}";
        numSlider.Show((float)planned / most);
        pieces.Fill(Enumerable.Range(0, most), (piece, i) => (piece.Get<Sprite>()!.sprite, piece.Get<Sprite>()!.alpha, piece.Get<Sprite>()!.grey) = ("1001", i < planned ? 1 : .3f, i >= planned));
    }
}
