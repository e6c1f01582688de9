using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Customers who complain, players who tap, air that stinks, and other news from work.
public partial class Administrator
{
    const float DirtyAir = 1260; // of 1800
    const float ComplaintNews = 60, AirNews = 30, LearnMark = 2;

    int hitedNum;
    float refHitedTime, showOpeningInfoRefTime = -AirNews, canUpgradeReftime = -LearnMark;
    Routine? hurry;

    string DisplayName => Text(data.actorName);

    bool hasBegun; // to work, since they came in

    void BeginWork()
    {
        if (!mBuilding.Exists())
        {
            EnterOrLeaveHouse(true);
            return;
        }
        var room = GUItool.RoomInWords(mBuilding.ID);
        // Who was hired a moment ago has been welcomed, and in a game that has just been taken up all go back to where they worked.
        if (hasBegun) Tell(string.Format(Text("work_begins"), DisplayName, room));
        hasBegun = true;
        SetMaxSpeed(2);
        Deeds.Tell(Deed.BeganWork, about: mBuilding.ID);
        TransState(Chance.Roll(0.1f) ? inCheck : inAdmin);
        Remark(mBuilding, 0.3f);
    }

    /// <summary>What it has to say about its room.</summary>
    void Remark(Building room, float likelihood)
    {
        if (!Chance.Roll(likelihood) || !BubbleLayer.Here.IsQuietAround(Position)) return;
        var about = !room.turnOnPower ? "没电了！！！！ " : room.KeepsCustomersWaiting ? "needWaitTip" : "工作状态良好！！！！ ";
        Say(OwnWords.Of(about, ActorData.KindOf(data.ID), Chance.Value)); // a new bunker hears two voices all day
    }

    /// <summary>The player taps it. Nobody likes that for long, but for one.</summary>
    public override void BeClickedByPlayer()
    {
        if (LookAfterIllness()) return;
        OnHitedByClient();
        provokeNum++;
        if (provokeNum < 3 || !Chance.Roll(0.3f)) return;
        if (data.ID == Ids.researcherID)
        {
            Say("爽！");
            ChengeTire(1);
        }
        else
        {
            ChengeTire(-1);
            Say("烦");
            if (actionState != leave) HurryUp();
        }
        if (data.hygienceFelling > 0) return;
        MyTool.SetVFX(Object, VFX.fx_health, Position + Vector3.UnitY, true);
        if (Chance.Roll(0.1f)) Cure();
    }

    void HurryUp()
    {
        hurry?.Stop();
        hurry = Run(FastSpeedAction());
    }

    IEnumerable<Wait> FastSpeedAction()
    {
        SetMaxSpeed(7);
        yield return Seconds(7);
        SetMaxSpeed(1);
    }

    /// <summary>A customer lets out its anger.</summary>
    public void OnComplaint()
    {
        if (!mBuilding.Exists()) return;
        Voice(beHited);
        Hop();
        SetTarget(mBuilding.GetRandomPos());
        if (Chance.Roll(0.5f)) ShowMood(data.physicalV > data.GetMaxPhysicalV() / 2 ? Mood.cry : Mood.angry);
        else Say("啊！！！！");
        ChengeTire(-1);
        ShowHitedInfo();
    }

    void ShowHitedInfo()
    {
        hitedNum++;
        if (Now - refHitedTime <= ComplaintNews) return;
        refHitedTime = Now;
        Tell($"{Text("管理员被顾客抱怨")}x{hitedNum}{Text(" 心情值 -")}{hitedNum * 10}", seconds: 5);
        hitedNum = 0;
    }

    /// <summary>A second in air that nobody should breathe.</summary>
    public void OnPoisoning()
    {
        if (!mBuilding.Exists()) return;
        ShowOpeningInfo();
        HP -= 2;
        ChengeTire(HP < 20 && data.physicalV > 0 ? -data.physicalV : -1);
        if (!moodUnit.Exists()) ShowMood(new EventData { type = infoType.wasteGas });
        if (Chance.Roll(0.3f)) ShowAngeryASOpening();
    }

    void ShowOpeningInfo()
    {
        if (Now - showOpeningInfoRefTime <= AirNews) return;
        showOpeningInfoRefTime = Now;
        Warn("工厂空气污染严重");
        GameBeginFlow.InstanceOrNull?.ShowFirst(flowStep.showCallGasTeam, mBuilding!.Object);
    }

    /// <summary>It could learn something.</summary>
    public void OnShowUpgrade()
    {
        if (Now - canUpgradeReftime <= LearnMark) return;
        canUpgradeReftime = Now;
        if (!moodUnit.Exists() && BubbleLayer.Here.IsNewsThat(Mood.upgrade)) ShowMood(new EventData { type = infoType.upgrade });
        if (!InfoTipManager.IsNewsThat(Text("可以升级了！"))) return;
        InfoTipManager.Tell(DisplayName + Text("可以升级了！"))?.ShowWayTo(() => CharacterInfoWin.InstanceOrNull?.FlashData(this));
        MyTool.SetAudio(Audio.haoshi, Object);
    }
}
