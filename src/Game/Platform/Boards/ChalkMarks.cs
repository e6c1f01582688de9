namespace Lamplight.Game.Platform;

/// <summary>A number as strokes of chalk, in fives as the player's country draws them; or one picture for each so many.</summary>
public sealed class ChalkMarks : Script
{
    public Grid marks = null!;
    /// <summary>More than this don't fit on the board; the last one then stands for the rest.</summary>
    public int most = 48;

    string Strokes => Stage.Texts.Language == Language.Chinese ? "chalk.zheng." : "chalk.";

    public void Count(int number) =>
        Show(Enumerable.Range(0, (number + 4) / 5).Select(five => Strokes + Math.Min(5, number - five * 5)));

    public void Count(int number, int each, string picture) => Show(Enumerable.Repeat(picture, number / each));

    void Show(IEnumerable<string> pictures) =>
        marks.Fill(pictures.Take(most), (mark, picture) => mark.Get<Sprite>()!.sprite = picture);
}
