namespace Lamplight.Game.Events;

// How a line appears, and the buttons under it. All waits are real ones: a question must be answerable while the game stands still.
public sealed partial class DialogPanel
{
    const float NextAfter = .5f, QuestionAfter = .6f, OptionEvery = .3f;
    const float OptionHeight = 80, LettersPerSecond = 60;

    static readonly Dictionary<string, Action<DialogPanel>> SpecialEffects = new()
    {
        ["showAll"] = panel => { CamContrallor.Instance.ZoomForce(true); panel.butG.Active = false; },
        ["goRes"] = _ => LookAt(GameInfo.Instance.researchCenter),
        ["showPower"] = _ => LookAt(GameInfo.Instance.powerStation?.GetPowerList().FirstOrDefault()),
        ["showDebet"] = _ => MainUIPanel.InstanceOrNull?.InitMainUiUnits(),
        ["signAreaAgree"] = _ => PointAtDay(),
    };

    public Button skipBut = null!, yesBut = null!, noBut = null!, optionA = null!, optionB = null!, optionC = null!, skipGuildBut = null!;
    public Widget butG = null!, optionG = null!;

    Routine? typing, buttons;
    float nextSyllable;

    Button[] Options => [optionA, optionB, optionC];

    void WireButtons()
    {
        skipBut.Click = OnSkip;
        yesBut.Click = OnYes;
        noBut.Click = OnNo;
        skipGuildBut.Click = OnSkipGuild;
        for (var i = 0; i < Options.Length; i++)
        {
            var index = i;
            Options[i].Click = () => OnChoiceOption(index);
        }
        // A tap anywhere, Escape and the right button read on: first to the end of the line, then to the next.
        mask.Click = view.Get<Widget>()!.Back = ReadOn;
    }

    void ReadOn()
    {
        if (content.shownCharacters >= 0) content.shownCharacters = int.MaxValue;
        else if (skipBut.Object.IsShown) OnSkip();
    }

    /// <summary>A letter a frame, more where frames are slow. Coloured words, and all words while the game crawls, stand there at once.</summary>
    IEnumerable<Wait> TypeOut(string text)
    {
        content.text = text;
        content.shownCharacters = -1;
        if (Clock.Scale < .5f || text.Contains('[')) yield break;
        for (content.shownCharacters = 0; content.shownCharacters < text.Length;)
        {
            yield return NextFrame;
            Mutter();
            if (content.shownCharacters < text.Length) content.shownCharacters += Math.Max(1, (int)(Clock.RealDelta * LettersPerSecond));
        }
        content.shownCharacters = -1;
    }

    /// <summary>Everybody mutters at a pitch of their own while their words appear.</summary>
    void Mutter()
    {
        if (Clock.RealNow < nextSyllable) return;
        nextSyllable = Clock.RealNow + .09f + content.shownCharacters % 4 * .025f;
        Stage.Widgets.PlaySound("syllable", .8f + (curChat?.actorId ?? 0) * 7 % 10 * .05f);
    }

    void ShowButtons(ChatData line)
    {
        skipBut.Active = butG.Active = optionG.Active = false;
        var isLast = curIndex == chatList.Count - 1;
        var isChoice = line.yesId > 0 || line.noId > 0;
        buttons?.Stop();
        buttons = Run(
            isLast && line.answer >= 0 ? AppearOptions(line)
            : isLast && (line.yesNextId > 0 || line.noNextId > 0) ? AppearQuestion("yes", "no")
            : isChoice ? AppearQuestion(line.yesStr, line.noStr)
            : AppearNext());
    }

    IEnumerable<Wait> AppearNext()
    {
        yield return RealSeconds(NextAfter);
        skipBut.Active = true;
    }

    IEnumerable<Wait> AppearQuestion(string yes, string no)
    {
        yield return RealSeconds(QuestionAfter);
        (yesBut.key, noBut.key) = (yes, no);
        butG.Active = true;
    }

    /// <summary>The options come in any order, and one of them looks right. It needn't be.</summary>
    IEnumerable<Wait> AppearOptions(ChatData line)
    {
        string[] words = [line.optionA, line.optionB, line.optionC];
        int[] places = [0, 1, 2];
        Chance.Shuffle(places);
        var looksRight = Chance.Range(0, Options.Length - 1);
        optionG.Active = true;
        for (var i = 0; i < Options.Length; i++)
        {
            var option = Options[i];
            option.key = words[i];
            option.Label.colour = i == looksRight ? Tones.Good : Tones.Amber;
            option.Object.Position = new Vector3(0, -OptionHeight * places[i], 0);
            option.Active = i == 0;
        }
        for (var i = 1; i < Options.Length; i++)
        {
            yield return RealSeconds(OptionEvery);
            Options[i].Active = true;
        }
    }

    static void LookAt(Building? room)
    {
        CamContrallor.Instance.ZoomForce(false);
        CamContrallor.Instance.SliderToBuildingPos(room, false);
    }

    static void PointAtDay()
    {
        if (MainUIPanel.InstanceOrNull?.dayAndDebt?.Get<Widget>() is { } day) GameBeginFlow.InstanceOrNull?.ShowFingerForUI(day);
    }
}
