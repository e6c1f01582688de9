namespace Lamplight.Game.Common;

/// <summary>News that runs across the top, one message after the other, while the display over the bunker is shown.</summary>
public sealed class BannerForTop : Manager<BannerForTop>
{
    const float SecondsPerLetter = .2f, Stays = 4;
    const float FirstLetterAt = -410; // beside the sign

    public Label content = null!; // copied for each message
    public Sprite bg = null!, signIcon = null!;
    public string tipStr = "";

    readonly Queue<string> waiting = [];
    Routine? show;
    Tween? backFade, iconFade;
    SceneObject? curLabel;

    /// <summary>The last message has been read.</summary>
    public bool IsFree => show is not { IsRunning: true };

    protected override void Awake() => Init();

    protected override void Update()
    {
        if (waiting.Count > 0 && IsFree && MainUIPanel.InstanceOrNull is { IsOpen: true }) Flash(waiting.Dequeue());
    }

    /// <summary>Nothing to tell.</summary>
    public void Init()
    {
        show?.Stop();
        StopFades();
        content.Active = false;
        bg.alpha = signIcon.alpha = 0;
        if (curLabel.Exists()) curLabel.Destroy();
    }

    /// <summary>It runs when all before it have been read.</summary>
    public void Tell(string news) => waiting.Enqueue(news);

    void Flash(string str)
    {
        tipStr = str;
        show?.Stop();
        show = Run(Show(SecondsPerLetter * str.Length));
        GUItool.SetInfoMessage(str, true);
    }

    IEnumerable<Wait> Show(float reading)
    {
        Fade(1, 1);
        signIcon.Object.Scale = Vector3.One;
        signIcon.Object.ShakeScale(.5f, .5f).After(.1f);
        if (curLabel.Exists()) curLabel.Destroy();
        curLabel = content.Object.Copy();
        var line = curLabel.Get<Label>()!;
        line.text = tipStr;
        // A line longer than the strip is read while it moves on.
        var (half, edge) = (line.TextSize.X / 2, bg.size.X / 2);
        line.At = new Vector2(edge + half, 0);
        line.MoveTo(new Vector2(FirstLetterAt + half, 0), .3f * reading);
        yield return Seconds(Stays);
        line.MoveTo(new Vector2(-edge - half, 0), .8f * reading).Ease(Ease.Linear);
        yield return Seconds(.5f * reading);
        Fade(0, .8f * reading);
        yield return Seconds(.3f * reading);
        curLabel.Destroy();
    }

    void Fade(float alpha, float backSeconds)
    {
        StopFades();
        backFade = bg.FadeTo(alpha, backSeconds);
        iconFade = signIcon.FadeTo(alpha, .5f);
    }

    void StopFades()
    {
        backFade?.Stop();
        iconFade?.Stop();
    }
}
