namespace Lamplight.Game.Rocket;

/// <summary>A sample in its jam jar: how good it is, and when it was taken.</summary>
public sealed class GeneJar : Script
{
    public Label rate = null!, taken = null!;
    public Bar filled = null!;

    public void Show(GeneData gene)
    {
        (filled.value, rate.text) = (gene.GetRate(), $"{gene.GetRate() * 100:0}%");
        // Nobody is taken aboard on the first day; older games just didn't note it.
        taken.text = gene.getDay < 1 ? "" : string.Format(Text("archive_taken"), gene.getDay + 1, gene.getHour);
    }
}
