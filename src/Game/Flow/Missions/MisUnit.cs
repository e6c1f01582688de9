namespace Lamplight.Game.Flow;

/// <summary>One mission as a row: what to do, how far it is, and the button for its reward.</summary>
public sealed partial class MisUnit : Script
{
    /// <summary>Heard when a row's toggle has changed, and when its description is wanted.</summary>
    public const string onChoiceMis = nameof(onChoiceMis), showMisInfo = nameof(showMisInfo);

    static readonly Colour Open = Colour.Parse("C8D0DA");

    public bool isNextWeekMis; // a mission of the week
    public bool isInfotip; // stands in a notice
    public MissionData? mis;
    public Label misContent = null!, misRate = null!, rewardANum = null!, hasGeted = null!;
    public Sprite? rewardIcon;
    public Button getBut = null!;
    public Button? infoBut;
    public Toggle? isChoicet;

    const float RoomOfToggle = 56;

    float textX, textXWithoutToggle;

    protected override void Awake()
    {
        textX = misContent.At.X;
        textXWithoutToggle = textX - (isChoicet == null ? 0 : RoomOfToggle);
        getBut.Click = OnGetMisReward;
        if (isChoicet != null) isChoicet.Click = () => Stage.Messages.Send(onChoiceMis, this);
        if (infoBut != null) infoBut.Click = () => Stage.Messages.Send(showMisInfo, this);
    }

    /// <summary>Behind the words, also when the language has changed. A notice places its parts itself.</summary>
    protected override void LateUpdate()
    {
        if (!isNextWeekMis && !isInfotip) misRate.PutBehind(misContent, 20);
    }

    /// <summary>A mission that runs already.</summary>
    public void CannotBeChosen()
    {
        if (isChoicet != null) isChoicet.Active = false;
        isChoicet = null;
    }

    public void FlashData(MissionData? mission)
    {
        if (mission == null) return;
        mis = mission;
        var isFinished = mission.IsFinished();
        misContent.key = mission.misContent;
        misRate.text = mission.Progress ?? "";
        misContent.colour = misRate.colour = isFinished ? Tones.Good : Open;
        if (rewardIcon != null) rewardIcon.sprite = mission.rewardA.ToString();
        rewardANum.text = Short(mission.rewardANum);
        rewardANum.colour = isFinished ? Tones.Amber : Colour.White;
        hasGeted.Active = mission.hasGeted;
        getBut.Active = isFinished && !mission.hasGeted;
        var canBeChosen = isChoicet != null && isNextWeekMis && !isInfotip;
        if (isChoicet != null) isChoicet.Active = canBeChosen;
        misContent.At = misContent.At with { X = canBeChosen ? textX : textXWithoutToggle };
        if (infoBut != null) infoBut.Active = isNextWeekMis && !isFinished;
        if (mission.ID == FirstMission) GameBeginFlow.InstanceOrNull?.ActiveGuildByFinishMis(flowStep.callFirstCrew);
    }

    const int FirstMission = 200;
}
