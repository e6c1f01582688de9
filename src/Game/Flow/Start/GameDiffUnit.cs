/*
 * Each card draws its picture and words from diff and reports a click to the GameDiffSettingWin
 * above it, which then calls BeClick on its cards to mark the choice.
 */
namespace Lamplight.Game.Flow;

/// <summary>One difficulty as a card.</summary>
public sealed class GameDiffUnit : Script
{
    /// <summary>
    /// diff picks from both arrays, so it must be 0, 1 or 2.
    /// </summary>
    static readonly string[] Names = ["简单", "普通", "困难"], Photos = ["easy", "normal", "hard"];

    public Sprite mask = null!; // the bright edge of the chosen card
    public Sprite picture = null!;
    public Widget labelG = null!;
    public Label title = null!, info = null!;
    public int diff;

    protected override void Awake() =>
        (picture.sprite, title.key, info.key) = ("photo/" + Photos[diff], Names[diff], Names[diff] + "说明");

    public void OnClick() => Object.GetAbove<GameDiffSettingWin>()!.BeChoicedDiff(this);

    public void BeClick(bool beClick)
    {
        mask.Active = beClick;
        labelG.alpha = beClick ? 1 : .6f;
        Object.ScaleTo(beClick ? 1.1f : 1, .12f).Ease(Ease.OutBack);
    }
}
