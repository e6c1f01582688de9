namespace Lamplight.Game.Hud;

// A mission on the feed, and what a tap on a notice does.
public sealed partial class InfoTipUnit
{
    void FlashMisInfoTip(MissionData mission)
    {
        mission.Flash();
        misUnit!.FlashData(mission);
        if (mainMisShowG != null) mainMisShowG.Active = mission.isActiveOnce == 1;
        if (weekMisShowG != null) weekMisShowG.Active = mission.isActiveOnce != 1;
        FlashMisShow(mission);
    }

    void FlashMisShow(MissionData mission)
    {
        mission.Flash();
        if (mission.curNum != preMisCurNum)
        {
            preMisCurNum = mission.curNum;
            misUnit!.FlashData(mission);
        }
        if (RoomOf(mission) is { } room) ShowWay(room);
        else if (mission.type == misType.activeSC) ShowResearch(mission.conditionId);
        var isFinished = mission.IsFinished();
        var leads = HasPlace || GameBeginFlow.InstanceOrNull?.KnowsWay(mission) == true;
        if (posSign != null) posSign.Active = !isFinished && leads;
        if (infoSign != null) infoSign.Active = !isFinished && posSign is not { Active: true };
        FitRow(misUnit!, atTheEnd: isFinished ? misUnit!.getBut : leads ? posSign : infoSign);
        if (isFinished && mission.hasGeted) DoDestroy();
    }

    /// <summary>Progress, reward and button stand behind the words, however long these are.</summary>
    void FitRow(MisUnit row, Widget? atTheEnd)
    {
        const float Gap = 14;
        var end = row.misContent.At.X - row.misContent.size.X / 2 + row.misContent.TextSize.X + Gap;
        if (row.mis!.Progress is { } progress) row.misRate.text = progress;
        row.misRate.Active = row.mis.Progress != null;
        if (row.misRate.Active) Put(row.misRate, row.misRate.TextSize.X + Gap);
        if (row.rewardIcon != null) Put(row.rewardIcon, row.rewardIcon.size.X + 4);
        Put(row.rewardANum, row.rewardANum.TextSize.X + Gap);
        if (atTheEnd != null) Put(atTheEnd, atTheEnd.size.X + 8);
        PlateTo(end);

        void Put(Widget part, float width)
        {
            part.At = part.At with { X = end + part.size.X / 2 };
            end += width;
        }
    }

    /// <summary>The room that the mission is about, or the centre as long as nobody can learn how to build it.</summary>
    static Building? RoomOf(MissionData mission) => mission.LockedResearch != null ? GameInfo.Instance.researchCenter
        : mission.conditionId is >= 100 and <= 199 && HomeFieldManager.InstanceOrNull is { } bunker
            ? bunker.GetBuildingByID(mission.conditionId) : null;

    void ShowWay(Building room)
    {
        infoPos = room.Position;
        if (posSign == null) return;
        var canRise = room.CanUpGrade(false);
        posSign.colour = room.data.upgradeCircyle > 0 ? Tones.Dim : canRise ? Tones.Good : Colour.White;
        if (canRise) posSign.Object.ShakeScale(.3f, .3f);
    }

    /// <summary>Green as soon as it could begin.</summary>
    void ShowResearch(int id)
    {
        if (posSign == null) return;
        var canBegin = GameInfo.Instance.researchCenter is { } centre && centre.Exists()
            && centre.data.scienceDataList.Find(known => known.ID == id) is { isActive: false, CanBegin: true };
        posSign.colour = canBegin ? Tones.Good : Colour.White;
        if (canBegin) posSign.Object.ShakeScale(.3f, .2f);
    }

    void OnClick()
    {
        if (data == null || isLeaving) return;
        if (opens != null)
        {
            opens();
            if (isReadOnce) DoDestroy(); // at once: a second tap would ask again what has just been answered
            return;
        }
        if (data.mis?.IsFinished() == true) misUnit!.OnGetMisReward(); // the whole row is the button
        else if (data.mis is { } wanted && GameBeginFlow.InstanceOrNull?.ShowWay(wanted, Explain) == true) return;
        else if (data.mis is { type: misType.activeSC }) ShowWayToResearch();
        else if (HasPlace) GoThere();
        else if (HasMoreToSay) Explain();
        else DoDestroy();
    }

    void Explain()
    {
        if (this.Exists()) InfoTipManager.Instance.OnShowInfoDetail(this);
    }

    /// <summary>The feed shows all there is of a remark; the row above shows a sign and the time only.</summary>
    bool HasMoreToSay => isTop || data!.mis != null || data.infoDitailContent != "";

    /// <summary>The button to the research tree glows; the tree opens where the wanted research stands.</summary>
    static void ShowWayToResearch()
    {
        MainUIPanel.Instance.FlashGMBut("SC");
        Notices.PointAt(MainUIPanel.Instance.SCBut.Object);
    }

    void GoThere()
    {
        if (data!.mis is { conditionId: >= 100 and <= 199 } mission && RoomOf(mission) == null) return;
        if (actor.Exists()) CamContrallor.Instance.FllowActor(actor);
        else CamContrallor.Instance.SliderToPos(infoPos, false);
        // Unless there is more to tell by then. What it counts down to doesn't come any sooner for it.
        if (data.mis == null) (data.lastTime, data.showLastTime) = (2, false);
    }
}
