namespace Lamplight.Game.Tutorial;

/// <summary>
/// The story before a new game: somebody wakes in an escape pod while its machines report for duty, gets a name, and is
/// dropped. What the log says stands in <see cref="PodLog"/>.
/// </summary>
public sealed class ShowCGLog : Script
{
    const float LetterSeconds = .07f, BlinkSeconds = .15f;
    const float ShakePerEntry = 1.5f;

    public Label text = null!; // everything that has been typed so far
    public SceneObject baozaG = null!, rockG = null!, eathG = null!; // the blast, the rocket and the planet, outside
    public SceneObject shutter = null!; // the screens; behind them are windows
    public SceneObject clouds = null!, fire = null!, afloat = null!; // the way down, and what flies about in the pod meanwhile
    public Sprite mask = null!;
    public Sound dazi = null!;
    public Jiushencang noise = null!;
    public SceneObject smokeVFX = null!;
    public Widget chengeNameG = null!;
    public TextInput nameInput = null!;
    public Button chengeNameBut = null!, skipBut = null!;
    public Label warringTip = null!;

    public bool confirmName;

    Routine? log;
    bool isHurried; // a tap writes the rest of an entry at once
    Tween? warningShake, warningFade;

    protected override void Start()
    {
        mask.alpha = 0;
        noise.noiseR = 0;
        baozaG.Active = rockG.Active = eathG.Active = smokeVFX.Active = chengeNameG.Active = clouds.Active = fire.Active = skipBut.Active = false;
        chengeNameBut.Click = OnConfirmName;
        nameInput.Done = _ => OnConfirmName();
        skipBut.Click = skipBut.Back = OnSkip;
        log = Run(ShowLogAction());
    }

    protected override void Update() => isHurried |= Stage.Input.WasPressed;

    IEnumerable<Wait> ShowLogAction()
    {
        nameInput.text = Text(UserData.DefaultName);
        text.text = "";
        yield return Seconds(.5f);
        Run(Blink("", 2));
        yield return Seconds(.5f);
        skipBut.Active = true; // a second tap in a hurry was still meant for the battle
        yield return Seconds(1.6f);

        var entries = new PodLog();
        var typed = "";
        for (var i = 0; i < entries.Count; i++)
        {
            dazi.Play();
            isHurried = false;
            var (entry, original) = entries[i];
            // An entry takes as long in every language.
            var pace = LetterSeconds * original.Length / entry.Length;
            foreach (var letter in entry)
            {
                typed += letter;
                text.text = typed + " |";
                if (letter != ' ' && !isHurried) yield return Seconds(pace);
            }
            if (i == PodLog.Prompt)
            {
                dazi.Stop();
                yield return Seconds(1);
                yield return Run(AskName());
                entries.Answer(nameInput.text);
            }
            noise.noiseR = i * ShakePerEntry;
            smokeVFX.Active = true;
            var pause = Chance.Range(.1f, .7f);
            Run(Blink(typed, pause));
            dazi.Stop();
            yield return Seconds(pause + .1f);
        }
        yield return Run(Launch());
    }

    /// <summary>The cursor behind what has been typed.</summary>
    IEnumerable<Wait> Blink(string typed, float seconds)
    {
        text.text = typed + " |";
        var start = Now;
        for (var step = 0; Now - start <= seconds; step++)
        {
            if (Now - start > 2 * BlinkSeconds) text.text = typed + (step % 2 == 1 ? "  " : " |");
            yield return Seconds(BlinkSeconds);
        }
    }

    IEnumerable<Wait> AskName()
    {
        chengeNameG.Active = true;
        yield return Until(() => confirmName);
        chengeNameG.Active = false;
    }

    public void OnConfirmName()
    {
        if (nameInput.text.Length == 0)
        {
            ShowWarringTip();
            return;
        }
        nameInput.text = GUItool.RePlaceUnellegeStr(nameInput.text);
        var user = UserData.Load(Stage.Store) ?? new UserData();
        user.nickName = nameInput.text == Text(UserData.DefaultName) ? UserData.DefaultName : nameInput.text;
        user.Save(Stage.Store);
        confirmName = true;
    }

    void ShowWarringTip()
    {
        warningShake?.Stop();
        warningFade?.Stop();
        warringTip.Object.Scale = Vector3.One;
        (warringTip.Active, warringTip.alpha) = (true, 1);
        warningFade = warringTip.FadeTo(0, .5f).After(1);
        warningShake = warringTip.Object.ShakeScale(.2f, .3f);
    }

    /// <summary>The screens turn out to be shutters, and behind them there is a long way down to the only light.</summary>
    IEnumerable<Wait> Launch()
    {
        skipBut.Active = false;
        yield return Seconds(2);
        text.FadeTo(0, .5f);
        yield return Seconds(.5f);
        baozaG.Active = rockG.Active = eathG.Active = true;
        shutter.MoveTo(shutter.Position + new Vector3(0, 32, 0), 1.2f).Ease(Ease.InQuad);
        rockG.MoveTo(rockG.Position + new Vector3(-9, 11, 34), 5).Ease(Ease.InQuad);
        eathG.MoveTo(eathG.Position + new Vector3(0, -1, -21), 7.5f).Ease(Ease.InQuad);
        yield return Seconds(1);
        text.Active = false;
        noise.noiseR = 0;
        Float();
        yield return Seconds(2.6f);
        fire.Active = clouds.Active = true;
        for (var begun = Now; Now - begun < 3.4f;)
        {
            noise.noiseR = 18 * (Now - begun);
            yield return NextFrame;
        }
        mask.FadeTo(1, 1);
        yield return Seconds(2);
        Stage.Scenes.Load("game");
    }

    /// <summary>For three seconds nothing weighs anything, not even the coffee.</summary>
    void Float()
    {
        foreach (var thing in afloat.Children)
        {
            var height = Chance.Range(.35f, .8f);
            thing.MoveTo(thing.Position + new Vector3(Chance.Range(-.2f, .2f), height, 0), 2.4f).Ease(Ease.InOutQuad);
            thing.TurnTo(new Vector3(0, Chance.Range(-60f, 60), Chance.Range(-50f, 50)), 2.6f).Ease(Ease.InOutQuad);
            thing.MoveTo(thing.Position, .5f).Ease(Ease.InQuad).After(2.8f);
        }
    }

    void OnSkip()
    {
        skipBut.Active = false;
        log?.Stop();
        Run(Leave());
    }

    IEnumerable<Wait> Leave()
    {
        mask.FadeTo(1, 1);
        yield return Seconds(1);
        Stage.Scenes.Load("game");
    }
}
