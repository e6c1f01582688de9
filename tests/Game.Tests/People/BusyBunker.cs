namespace Lamplight.Game.Tests;

/// <summary>A bunker in its twelfth week, with some eighty people in it who always have something to do.</summary>
public sealed class BusyBunker : IDisposable
{
    const int Crowd = 30;

    public Play Play { get; }
    public Stage Stage => Play.Stage;

    static HomeFieldManager Home => HomeFieldManager.Instance;

    public BusyBunker(int seed = 1)
    {
        Play = Play.GoOnWith("week-12", seed);
        SendToWork();
    }

    /// <summary>Everybody who walks about.</summary>
    public List<ActorBase> People => [.. Stage.Objects.Every<ActorBase>().Where(person => person.Exists())];

    /// <summary>Lets time pass; whoever leaves is replaced, whoever has finished gets new work.</summary>
    public void Run(float seconds, float frame, Action? eachSecond = null)
    {
        for (var second = 0; second < seconds; second++)
        {
            Stage.Clock.Scale = 1; // whatever opens by itself, the player closes
            BatterBattlePanel.Instance.monInfoWin.OnClose();
            Stage.Run(1, frame);
            if (Home.allClientsList.Count < Crowd && Home.GetCanDealBuildingList() is { Count: > 0 } shops)
                Customers.Instance.Run(Customers.Instance.CrateSysClientAgain(Stage.Chance.Pick(shops), -1, false));
            if (second % 60 == 0)
            {
                SendToWork();
                Supply();
            }
            eachSecond?.Invoke();
        }
    }

    /// <summary>Every idle crew raises a room or cleans one.</summary>
    void SendToWork()
    {
        var factories = Home.GetAllBuilding().Where(room => room.isFactory && room.data.hasBuilded).ToList();
        foreach (var team in ProjectTeamManager.Instance.GetAllTeamDataList().Where(team => !team.InWork))
        {
            var (site, raises) = (Stage.Chance.Pick(factories), Stage.Chance.Roll(.5f));
            team.physicalV = 2000;
            if (raises) (site.data.upgradeCircyle, site.upgradeInterval) = (0, 60);
            else site.data.wastesGasV = 800;
            ProjectTeamManager.Instance.SendTeamCrewAndWork(site, team, raises ? CrewMission.Upgrade : CrewMission.GasCleaning);
        }
    }

    /// <summary>Without air, food and medicine nobody would see the end of the week, and without wages many would leave.</summary>
    void Supply()
    {
        Play.Game.AddOrSubCoin(10_000);
        Play.Game.AddObjToWareHouse(Ids.foodId, 1000, force: true);
        Play.Game.AddOrSubOxygen(1_000_000);
        Play.Game.curDrugNum = 100;
    }

    public void Dispose() => Play.Dispose();
}
