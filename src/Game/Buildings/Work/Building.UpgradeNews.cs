namespace Lamplight.Game.Buildings;

// What a new level brings, told to the player.
public partial class Building
{
    public virtual IEnumerable<Wait> ShowUpGrapeTip()
    {
        display?.superSetSign?.FlashData(this);
        MyTool.SetAudio(Audio.upgradeBuilding);
        yield return Seconds(0.1f);
        var news = $"{KindName}{Text("升级成功")}  {GUItool.Level(data.level)}";
        // In a fight nobody wants it across the picture.
        if (HomeBattle.InstanceOrNull is { IsFought: true }) InfoTipManager.InstanceOrNull?.InsetOneInfoTip(new InfoTipData(news, false, 7) { isSpecail = true }, Position);
        else Notices.ShowTip($"{news}\n{LevelGain()}{(NewExtras(data.level).Any() ? "\n" + Text("extras_open") : "")}");
    }

    /// <summary>It has stood there all the time; from now on it does what the player says.</summary>
    public IEnumerable<Wait> ShowActiveTip()
    {
        yield return Until(() => Panels.OverGame == 0 && GameInfo.IsAtHome);
        CamContrallor.InstanceOrNull?.SliderToBuildingPos(this, true);
        yield return Seconds(0.5f);
        Stage.Messages.Send(Notices.showUpgradeBuildingTip, Object);
        GUItool.SetInfoMessage(KindName + Text("建筑激活"), true);
    }

    /// <summary>"Production speed +20%" or "Capacity 400": what the last level has brought.</summary>
    public virtual string LevelGain() => isFactory
        ? $"{Text("货物生产效率")} +{data.levelRate}%"
        : string.Join("\n", OwnGains.Select(gain => $"{gain.Title} {gain.Now}"));
}
