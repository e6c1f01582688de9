/*
 * Takes a crop from growth to harvest and on to the next planting. ShowGrowth keeps a bar until
 * the crop is ripe, then sends the crew through SendHavestOrder. OnHavereest starts the harvest,
 * waits until HaverestIsOver and settles it, and GoBackOrContinueAfHavest decides whether the crew
 * plants again or goes home. SendHavestInfoAtOnce is the short way: it stores a batch and moves
 * the crop's cycle past ripeness, but takes no payment itself. Crop, its cycle, inWorking and
 * haveresTime carry the state between calls.
 */
namespace Lamplight.Game.Buildings;

// Ripe crops: finished at once for a price, harvested by the crew, and planted again as long as the player wants it.
public partial class Greenhouse
{
    /// <summary>
    /// Added to the batch cycle when a crop is finished at once: 60 becomes 65. HaverestIsOver
    /// counts this surplus as harvest time already passed.
    /// </summary>
    const int BeyondRipe = 5;

    public BuildingActionUnit? plantActionMood;

    void ShowGrowth(MatData crop)
    {
        if (IsRipe(crop))
        {
            if (hasShowGatherMood) return;
            // Set before the order, so that further calls with the ripe crop don't send it again
            // from here.
            hasShowGatherMood = true;
            SendHavestOrder();
            return;
        }
        if (!plantActionMood.Exists()) plantActionMood = MakeBar();
        plantActionMood?.ShowMatGrown(this);
    }

    void RemoveGrowthBar()
    {
        if (plantActionMood.Exists()) plantActionMood.DoDestroy();
        // Cleared so that ShowGrowth makes a new bar when something grows again.
        plantActionMood = null;
    }

    public virtual void SendHavestOrder()
    {
        // Nothing to do without a crop, or when a crew has already been sent. inHavest is set
        // below once a team is found, so a call that found none can be repeated.
        if (Crop is not { inHavest: false } crop) return;
        if (crop.curTeam == null)
        {
            Log(Name + "  缺少工程队");
            return;
        }
        crop.inHavest = true;
        ProjectTeamManager.InstanceOrNull?.SendTeamCrewAndWork(this, crop.curTeam, CrewMission.Harvest);
        RemoveGrowthBar();
    }

    /// <summary>What a harvest at once brings in.</summary>
    public int PiecesAtOnce => Crop is { } crop ? (int)(crop.GetBatchNum(this) * TimeSystem.Instance.oneDayTime / 600) : 0;

    /// <summary>A whole day's batch could be made of what is there.</summary>
    public bool CanFinish => Crop is not { } crop || Enough(crop.ID, PiecesAtOnce) == PiecesAtOnce;

    /// <summary>The player has paid: a whole day's batch comes in, and the crop is ripe.</summary>
    public void SendHavestInfoAtOnce()
    {
        if (Crop is not { } crop)
        {
            RemoveGrowthBar();
            return;
        }
        // Kept as one number, so that store, tally and news agree. A batch of 20 and a day of 1200
        // give 20 * 1200 / 600 = 40.
        var pieces = PiecesAtOnce;
        Store(crop, pieces);
        Deeds.Tell(Deed.Brought, pieces, crop.ID, at: this);
        InfoTipManager.Tell(GUItool.News(Text("产出物资"), GUItool.Amount(crop.ID, pieces)), infoTipType.gather);
        (produceV, crop.cycle, needSave) = (0, crop.GetBatchCycle(this) + BeyondRipe, true);
        foreach (var area in plantAreaList) area.UpdatePlant();
        Deeds.Tell(Deed.HarvestedAtOnce, about: ID);
        AnalyticsCount.InstanceOrNull?.AtOnce(crop.ID);
    }

    public override void OnHavereest(ProjectTeamData team)
    {
        if (!inWorking && !HaverestIsOver() && Crop != null) BeginHarvest();
        // While the harvest goes on the call ends here, and a later one settles it. Without a crop
        // it counts as over, and just the mood is removed.
        if (!HaverestIsOver()) return;
        if (Crop is { } crop) FinshHaverestAndCount(team, crop);
        DestroyBuildingMood();
    }

    void BeginHarvest()
    {
        (inWorking, workRefTime) = (true, Clock.Calendar);
        haveresTime = HarvestLasts;
        DestroyBuildingMood();
        GreenhousePanel.InstanceOrNull?.OnExit();
    }

    /// <summary>
    /// Time is measured by how far the cycle has run past the batch cycle. With a batch cycle of 60
    /// and a haveresTime of 4, 64 is not over yet and 65 is. Setting haveresTime to -1 then keeps
    /// the answer true when OnHavereest asks a second time in the same call.
    /// </summary>
    bool HaverestIsOver()
    {
        if (Crop is not { batchNum: > 0 } crop) return true;
        if (crop.cycle - crop.GetBatchCycle(this) <= haveresTime) return false;
        haveresTime = -1;
        return true;
    }

    /// <summary>The crop's goods have come in second by second; the harvest itself only counts.</summary>
    void FinshHaverestAndCount(ProjectTeamData team, MatData crop)
    {
        produceV = 0;
        Deeds.Tell(Deed.Harvested, (int)crop.GetBatchNum(this), crop.ID);
        InfoTipManager.Tell(GUItool.News(Text(team.teamName) + Text("工作完成"), GUItool.NameOf(crop.ID)), infoTipType.gather);
        if (Game.IsOverWareHouse()) InfoTipManager.Tell(Text("仓库容量已达极限，注意提升仓库容量！"), infoTipType.warring);
        (inWorking, crop.hasHavest, needSave) = (false, false, true);
        // Comes last, because it can clear Crop or plant another one; the parameter still holds
        // the crop just harvested.
        GoBackOrContinueAfHavest(crop);
    }

    void GoBackOrContinueAfHavest(MatData crop)
    {
        // A crew that is upgrading the room is passed over, so it is neither sent home nor set to
        // planting.
        var team = workTeamList.Find(working => working.misType != CrewMission.Upgrade);
        // Looks ahead: the crew's strength has to last for another whole cycle of this crop.
        var isTired = team != null && team.physicalV < ProjectTeamData.GetCrewTireByWorkTime((int)crop.GetBatchCycle(this));
        if (isTired) Tell(Text(team!.teamName) + Text("体力不足而停止工作，返回休息"), seconds: 10);
        if (team == null || isTired || !data.isAuto)
        {
            (Crop, data.isAuto) = (null, false);
            if (team != null) ProjectTeamManager.InstanceOrNull?.GoBackHouse(team);
        }
        else
        {
            // A planned crop follows itself. Otherwise InsteadOf names the next one, and if it has
            // none the same crop goes on.
            GoOnWith(IsPlanned(crop.ID) ? crop.ID : InsteadOf(crop.ID) ?? crop.ID, team);
            Deeds.Tell(Deed.PlantedAgain, about: ID);
        }
        // The areas are cleared first, then ShowPlants turns them on again if there is a crop by
        // now.
        foreach (var area in plantAreaList) area.ActivePlantArea(false, false);
        ShowPlants();
        // Read after the decision above, which clears isAuto when work stops.
        display?.ShowHavest(!data.isAuto);
    }

    /// <summary>From 0, just planted, to 2, ripe; -1 without a crop.</summary>
    public int GrowStep => Crop is { } crop ? Math.Clamp((int)(crop.cycle * 3.3f / crop.GetBatchCycle(this)), 0, 2) : -1;

    void ShowPlants()
    {
        foreach (var area in plantAreaList) area.ActivePlantArea(Crop != null, false);
    }
}
