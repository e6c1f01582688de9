namespace Lamplight.Game.Buildings;

// Its levels take longer than those of other rooms, and more begins with them.
public sealed partial class ResearchCenter
{
    protected override bool LeadsResearch => true;

    /// <summary>Percent of it for the first levels: nobody waits long while there is little else to do.</summary>
    static readonly int[] Beginnings = [25, 35, 25, 50, 75];

    protected override int WorkForNextLevel => (60 * data.level * data.level + 240 * data.level + 300)
        * (data.level < Beginnings.Length ? Beginnings[data.level] : 100) / 100;

    protected override void OnUpgradeBegins()
    {
        Deeds.Tell(Deed.Opened, about: ID);
        if (ScienceIsActievd(Ids.saleScID)) Run(ShowClickClient());
    }

    public override IEnumerable<Wait> ShowUpGrapeTip()
    {
        display?.superSetSign?.FlashData(this);
        yield return Seconds(0.1f);
        ShowNewLevel();
        yield return Seconds(5);
        if (data.level == GameInfo.Instance.keyActiveDic[Ids.drugFactoryID])
        {
            GameInfo.Instance.OnSetAutoAddHygienicRate(0.7f);
            yield return Seconds(15);
        }
        Deeds.Tell(Deed.CentreShone, about: data.level);
        if (data.level == UnitHomeClickUnit.TurretOpensFrom && Game.battery is { } turret) turret.Run(turret.ShowActiveTip());
        if (Cave.MissingKey == 0) yield break;
        // Whoever has the key to a locked room comes to see whether it is worth anything by now.
        yield return Seconds(30);
        if (Cave.MissingKey > 0 && Worries.HasRoomForMore) RandomSystem.InstanceOrNull?.gangsList.FirstOrDefault()?.SendSomeThiefOrRober(true, true);
    }

    void ShowNewLevel()
    {
        var opensResearch = GameInfo.Instance.scienceDefData.Values.Any(science => science.activeLevel == data.level);
        if (opensResearch) ResearchCenterPanel.InstanceOrNull?.ShowUpgrade();
        else Stage.Messages.Send(Notices.showUpgradeBuildingTip, Object);
    }
}
