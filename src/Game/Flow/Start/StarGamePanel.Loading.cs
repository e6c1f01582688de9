namespace Lamplight.Game.Flow;

// The bar that fills while a game is loaded. It never runs backwards.
public sealed partial class StarGamePanel
{
    /// <summary>Percent a second, also where pictures are rare; and what is shown before anything has been read.</summary>
    const float Pace = 60, Begun = 10;

    public int preV = -1; // the most that has been shown

    IEnumerable<Wait> LoadScence()
    {
        progressG.Active = true;
        preV = -1;
        SetLoadingPercentage(0);
        progressG.FadeTo(1, .5f);
        yield return Seconds(.5f);

        var (start, warmUp) = (Now, Chance.Range(1f, 2.5f));
        while (Now - start <= warmUp)
        {
            SetLoadingPercentage((int)((Now - start) * 5));
            yield return NextFrame;
        }

        var load = Stage.Scenes.LoadSlowly("game");
        load.MayActivate = false;
        for (var shown = Begun; preV < 100; shown = MathF.Min(shown + Pace * Delta, Begun + MathF.Round(100 * load.Progress)))
        {
            SetLoadingPercentage((int)shown);
            yield return NextFrame;
        }
        load.MayActivate = true;
    }

    void SetLoadingPercentage(int displayProgress)
    {
        if (displayProgress < preV) return;
        preV = Math.Min(displayProgress, 100);
        progressRate.value = preV * .01f;
        progressV.text = preV + "%";
        progressIcon.Position = new Vector3(10 * preV - 500, 0, 0);
    }
}
