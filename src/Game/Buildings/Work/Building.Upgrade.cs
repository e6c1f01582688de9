namespace Lamplight.Game.Buildings;

// A crew raises the room by one level, piece by piece of work.
public partial class Building
{
    public Routine? showUpGradeTipE;

    /// <summary>Whether an upgrade may begin now.</summary>
    /// <param name="showTip">Says what is in the way.</param>
    public bool CanUpGrade(bool showTip)
    {
        var obstacle = UpgradeObstacle();
        if (obstacle != null && showTip) Notices.ShowLine(obstacle);
        return obstacle == null;
    }

    /// <summary>The first thing that is in the way, as the key of its text; none when nothing is.</summary>
    public string? UpgradeObstacle()
    {
        var game = GameInfo.Instance;
        if (!data.hasBuilded) return "建筑还未建造完成！";
        if (data.inUpgrade) return "正在升级中！";
        if (!LeadsResearch && data.level >= game.ResearchLevel) return Notices.cantOverRCLevel;
        foreach (var id in (ReadOnlySpan<int>)[data.matA, data.matB])
            if (game.GetObjStoredNum(id) < data.GetUpgradeMatCost(id, data.level)) return id == Ids.coinID ? Notices.lackCoin : Notices.lackItem;
        if ((Power?.GetCurCapcity() ?? 0) < data.GetUpgradePower()) return Notices.lackPower;
        return data.level >= game.gameMaxLv ? "已达最大等级" : null;
    }

    /// <summary>No room rises above the research centre.</summary>
    protected virtual bool LeadsResearch => false;

    /// <summary>Pieces of work for the next level, by somebody who has never done it before.</summary>
    protected virtual int WorkForNextLevel => 10;

    /// <summary>Pieces of work until the present upgrade is done, about one a second. They wait when nobody works.</summary>
    public int UpgradeLeft => data.inUpgrade ? Math.Max(0, upgradeInterval - data.upgradeCircyle) : 0;

    public int GetUpgradeInterval() => Math.Max(1, WorkForNextLevel * UpgradeLessons.PercentOf(ID) / 100);

    /// <summary>Takes the price and begins; an upgrade that was under way goes on.</summary>
    public virtual void DoUpgrade(bool force)
    {
        if (data.upgradeCircyle < 0)
        {
            data.upgradeCircyle = 0;
            ExchangeUpgradePrice(-1);
        }
        (data.inUpgrade, needSave) = (true, true);
        upgradeInterval = GetUpgradeInterval();
        if (upgradeInterval > data.upgradeCircyle) ShowUpgradeLeft();
        display?.UpdateActionPreSec();
        Tell(KindName + Text("升级中"));
        OnUpgradeBegins();
    }

    protected virtual void OnUpgradeBegins() { }

    /// <param name="sign">-1 pays, 1 gives back.</param>
    void ExchangeUpgradePrice(int sign)
    {
        var game = GameInfo.Instance;
        foreach (var (id, amount) in data.UpgradeCostDic())
        {
            if (sign > 0) game.AddObjToWareHouse(id, amount, true);
            else game.SubObjFormWareHouse(id, amount);
        }
        Power?.AddOrSubCapcity(sign * data.GetUpgradePower());
    }

    /// <summary>Goes on with an upgrade after loading.</summary>
    IEnumerable<Wait> DoUpgradeAsInit()
    {
        yield return Seconds(0.1f);
        if (data.upgradeCircyle >= 0) DoUpgrade(false);
    }

    /// <summary>One piece of work. The last one raises the level.</summary>
    public void OnUpgradeAction(ProjectTeamData? team)
    {
        if (data.upgradeCircyle < 0) return;
        inWorking = true;
        data.upgradeCircyle++;
        if (data.upgradeCircyle < upgradeInterval)
        {
            ShowUpgradeLeft();
            return;
        }
        RemoveUpgradeBar();
        FlashDataByAfUpgrade();
        Game.researchCenter?.AddTechPointByUpgradeBuilding(1);
        if (team != null) ProjectTeamManager.InstanceOrNull?.GoBackHouse(team);
        showUpGradeTipE?.Stop();
        showUpGradeTipE = Run(ShowUpGrapeTip());
        inWorking = false;
    }

    /// <summary>The player has paid for finishing now.</summary>
    public void UpgradeAtOnce()
    {
        data.upgradeCircyle = upgradeInterval + 1;
        OnUpgradeAction(null);
        OnSubWorkTeam(CrewMission.Upgrade);
        AnalyticsCount.InstanceOrNull?.AtOnce(ID * 100);
    }

    /// <summary>Gives up a running upgrade and gives back its price.</summary>
    public void CancalUpgrade()
    {
        if (data.upgradeCircyle >= 0) ExchangeUpgradePrice(1);
        (data.upgradeCircyle, data.inUpgrade, inWorking, needSave) = (-1, false, false, true);
        RemoveUpgradeBar();
    }

    void ShowUpgradeLeft()
    {
        if (!upgardeMood.Exists()) upgardeMood = MakeBar();
        if (upgardeMood == null) return;
        upgardeMood.ShowActionMood(Mood.upgrade, upgradeInterval - data.upgradeCircyle);
    }

    void RemoveUpgradeBar()
    {
        if (upgardeMood.Exists()) upgardeMood.DoDestroy();
        upgardeMood = null;
    }
}
