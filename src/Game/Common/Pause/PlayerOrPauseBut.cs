/*
 * Pausing slows Clock.Scale to a crawl and sets isPause; resuming goes through End, whether a
 * button asks for it or Update sees a faster clock. Both ways finish in SetOtherAction, which
 * brings the sign, window, blur, main panel and music into line with isPause. The flag must
 * therefore change before that call.
 */
namespace Lamplight.Game.Common;

/// <summary>Stops the bunker and lets it go on. Time creeps rather than stands, so that nothing waits for ever.</summary>
public sealed class PlayerOrPauseBut : Manager<PlayerOrPauseBut>
{
    const float Pace = .0001f;

    public Sprite sign = null!;
    public Button but = null!, playBut = null!;
    public SceneObject pauseWin = null!;
    public bool isPause;

    readonly List<Sound> silenced = [];

    protected override void Start()
    {
        but.Click = OnSwith;
        playBut.Click = pauseWin.Get<Widget>()!.Back = OnPlay;
        pauseWin.Active = false;
        SetOtherAction();
    }

    protected override void Update()
    {
        // Whoever else sets the game going has ended the pause.
        if (isPause && Clock.Scale > Pace) End();
        // With no main panel the button may show; an existing one must have both its view and its
        // top bar active.
        but.Active = !isPause && MainUIPanel.InstanceOrNull is null or { view.Active: true, topInfoWin.Active: true };
    }

    public void OnSwith()
    {
        if (isPause) OnPlay();
        else
        {
            (isPause, Clock.Scale) = (true, Pace);
            SetOtherAction();
        }
    }

    public void OnPlay()
    {
        Clock.Scale = 1;
        End();
    }

    /// <summary>
    /// Leaves Clock.Scale alone, so a speed set by other code survives.
    /// </summary>
    void End()
    {
        isPause = false;
        SetOtherAction();
    }

    void SetOtherAction()
    {
        sign.sprite = isPause ? "play" : "pause";
        if (isPause) pauseWin.Active = true;
        else Stage.FadingWidgets.Hide(pauseWin, .12f);
        Stage.Shown.MainEye?.blurred = isPause;
        MainUIPanel.InstanceOrNull?.ShowOrHide(!isPause);
        PauseMusic();
    }

    void PauseMusic()
    {
        if (isPause)
        {
            // Music that is already paused is left out, so resuming does not start it.
            silenced.AddRange(Stage.Shown.Of<Sound>().OfType<Sound>()
                .Where(sound => sound is { group: SoundGroup.Music, IsPlaying: true, IsPaused: false }));
            foreach (var music in silenced) music.Pause();
            return;
        }
        foreach (var music in silenced)
            if (music.Exists()) music.Resume();
        silenced.Clear();
    }
}
