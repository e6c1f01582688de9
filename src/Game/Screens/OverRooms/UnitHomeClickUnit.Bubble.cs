namespace Lamplight.Game.Screens;

// The bubble that shows what the room is busy with, and, while the fan is open, the two ways to hurry it.
public sealed partial class UnitHomeClickUnit
{
    /// <summary>What a room is busy with.</summary>
    /// <param name="Trouble">Red, in place of the pace, while the work stands still.</param>
    readonly record struct Work(string Picture, float Done, string Pace, string Trouble = "", bool HasExpert = false);

    const float FinishRests = 3;

    public Widget selfSprite = null!; // the bubble
    public Sprite rateSprite = null!, objIcon = null!;
    public Label cycleTime = null!, mulTimeTip = null!;
    public SceneObject effectObj = null!; // somebody here is good at these goods
    public SceneObject mulspeedG = null!;
    public Button mulSpeedBut = null!, atOnceBut = null!;

    Every bubbleRefresh = new(1);
    Routine? finishRests;

    void WireBubble()
    {
        selfSprite.Active = mulspeedG.Active = false;
        (mulSpeedBut.Click, atOnceBut.Click) = (OnMulSpeed, OnAtOnce);
    }

    protected override void OnEnable() => BubbleLayer.Here.KeepReadable(selfSprite);
    protected override void OnDisable() => BubbleLayer.InstanceOrNull?.Forget(selfSprite);

    void UpdateBubble()
    {
        if (bubbleRefresh.Due()) FlashHomeUnitShow();
    }

    public void FlashHomeUnitShow()
    {
        var work = building.Exists() && building.data.hasBuilded ? WorkOf(building) : null;
        // The bar of the crew that raises the room hangs in the same place.
        selfSprite.Active = work != null && !building!.data.inUpgrade;
        mulspeedG.Active = work != null && show;
        if (work is not { } now) return;
        (objIcon.sprite, rateSprite.fill) = (now.Picture, Math.Clamp(now.Done, 0, 1));
        (cycleTime.text, cycleTime.colour) = now.Trouble == "" ? (now.Pace, Tones.Text) : (now.Trouble, Tones.Bad);
        effectObj.Active = now.HasExpert;
        if (show) ShowHurry(building!);
    }

    static Work? WorkOf(Building room) =>
        room.isDown ? null
        : room.isFactory ? OfFactory(room)
        : room is ResearchCenter centre ? OfResearch(centre)
        : room is Greenhouse beds ? OfBeds(beds)
        : null;

    static Work? OfFactory(Building room)
    {
        if (room.processDataDic.GetValueOrDefault(0) is not { } piece) return null;
        // What it lacks can be read under its name already.
        var trouble = room.LacksRoom || room.PlanIsDone(0) || !room.hasEnoughMat ? ADay(0) : "";
        return new Work(piece.ID.ToString(), room.processDisplayList.FirstOrDefault()?.process ?? 0,
            ADay((int)MathF.Round(room.GetProduceNumOneDay(0))),
            trouble, room.GetActorSpecailObjEfficient(piece.ID) > 0);
    }

    static Work? OfResearch(ResearchCenter centre) => centre.curScData is not { } research ? null
        : new Work(ResearchSign.PictureOf(research), research.curScNum / Math.Max(1, research.GetDefScNum()),
            GUItool.TimeDispley((int)Hurry.SecondsLeft(centre)));

    static Work? OfBeds(Greenhouse room) => room.data.curProduceMat is not { } crop ? null
        : new Work(crop.ID.ToString(), room.Growth, ADay((int)MathF.Round(crop.GetBatchNum(room))),
            room.data.isOffByOrder || room.AwaitedMaterial > 0 ? ADay(0) : room.HasRoomFor(crop.ID) ? "" : Text("仓库已满"));

    void ShowHurry(Building room)
    {
        var isFast = room.data.isMulSpeed;
        var canSpeedUp = room is not ResearchCenter;
        mulSpeedBut.Active = canSpeedUp && !isFast;
        mulTimeTip.Active = canSpeedUp && isFast;
        mulTimeTip.text = Hurry.FastUntil(room);
        mulSpeedBut.Get<HurryButton>()!.ShowSpeedUp(room);
        atOnceBut.Active = finishRests is not { IsRunning: true } && Hurry.SecondsLeft(room) > 0;
        atOnceBut.Get<HurryButton>()!.ShowFinish(room);
    }

    public void OnMulSpeed()
    {
        if (building.Exists()) Hurry.SpeedUp(building, Close);
    }

    public void OnAtOnce()
    {
        if (!building.Exists()) return;
        var room = building;
        Close();
        Hurry.Finish(room, () => finishRests = Run(ShowAtOnceBut()));
    }

    /// <summary>The button rests for a moment, so that a second tap doesn't pay again.</summary>
    IEnumerable<Wait> ShowAtOnceBut()
    {
        atOnceBut.Active = false;
        yield return Seconds(FinishRests);
        atOnceBut.Active = true;
    }
}
