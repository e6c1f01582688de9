namespace Lamplight.Game.Buildings;

/// <summary>
/// The steam pipes through the bunker. Crews lay them storey by storey, later once more for high pressure; what flows through
/// them is the business of the <see cref="Boiler"/>.
/// </summary>
public sealed class SteamManager : Manager<SteamManager>, IStartsWithGame
{
    public const int Alloy = 1130, HighPressure = 2;
    const string LevelKey = "steamKey", PaidKey = "costKey";
    const float Patience = 90;

    public int steamLevel; // 0 none, 1 low, 2 high pressure
    public List<SteamPipeGround> steamPipeList = []; // from one end to the other
    public bool inBuilding;

    static GameInfo Game => GameInfo.Instance;

    StartStep IStartsWithGame.StartStep => StartStep.Tribes;

    void IStartsWithGame.Init()
    {
        Stage.Store.Set(LevelKey, steamLevel = Stage.Store.Int(LevelKey)); // also 0, which a kept game has to remember
        foreach (var pipe in steamPipeList) pipe.SwithSteam(steamLevel);
        if (Stage.Store.Has(PaidKey)) Run(BackMatAction());
    }

    public int GetBuildingCost() => steamLevel == 1 ? 10_000 : 5_000;
    public int GetBuildingMatNum() => steamLevel == 1 ? 200 : 50;
    public Price Price => Price.Coins(Crew?.Ask(GetBuildingCost()) ?? GetBuildingCost()).And(Alloy, GetBuildingMatNum());

    /// <summary>Who would lay them.</summary>
    static ProjectTeamData? Crew => ProjectTeamManager.InstanceOrNull?.NextTeam(PipeFitters.StaminaOfCrew);

    public bool CanUpgrade => !inBuilding && steamLevel < HighPressure && ResearchCenter.Knows(scienceType.powerSteam);

    /// <summary>
    /// A crew sets out, and only then anything is paid. False when something is lacking or nobody can
    /// come; the player has heard what.
    /// </summary>
    public bool UpGradeSteamSys()
    {
        var price = Price;
        if (!CanUpgrade || !price.Ask() || PipeFitters.Send() is not { } crew) return false;
        price.Pay();
        Stage.Store.Set(PaidKey, price.Parts[0].Num);
        Run(UpGradeSteamSysAction(crew));
        ArchiveInfo.InstanceOrNull?.SaveSoon();
        return true;
    }

    IEnumerable<Wait> UpGradeSteamSysAction(ProjectTeamData crew)
    {
        inBuilding = true;
        foreach (var pipe in steamPipeList) pipe.hp = 0;
        var (preReipairNum, changedAt) = (0, Now);
        while (steamPipeList.Exists(pipe => !pipe.IsRepairIsOver()))
        {
            yield return Seconds(2);
            var laid = steamPipeList.FindAll(pipe => pipe.IsRepairIsOver());
            foreach (var pipe in laid) pipe.SwithSteam(steamLevel + 1);
            if (laid.Count != preReipairNum) (preReipairNum, changedAt) = (laid.Count, Now);
            // Whoever was called away has left the pieces ready; somebody screws them together.
            else if (Now - changedAt > Patience) steamPipeList.Find(pipe => !pipe.IsRepairIsOver())?.Finish();
            if (changedAt == Now && laid.Count % 5 == 0) Tell($"{Text("完成蒸汽管道 ")}{laid.Count}/{steamPipeList.Count}", laid[^1].Position);
        }
        if (crew.InWork) ProjectTeamManager.Instance.GoBackHouse(crew);
        Tell(Text("蒸汽系统升级成功！"), steamPipeList[0].Position);
        MyTool.SetAudio(Audio.upgradeBuilding);
        OnSetSteamLevel();
        inBuilding = false;
    }

    static void Tell(string words, Vector3 place) => InfoTipManager.Tell(words, infoTipType.gather, seconds: 7, place);

    void OnSetSteamLevel()
    {
        steamLevel++;
        foreach (var pipe in steamPipeList) pipe.SwithSteam(steamLevel);
        Deeds.Tell(Deed.LaidPipes, about: steamLevel);
        Stage.Store.Set(LevelKey, steamLevel);
        Stage.Store.Delete(PaidKey);
        ArchiveInfo.InstanceOrNull?.SaveSoon();
    }

    /// <summary>The game was left before the pipes were done: everything comes back.</summary>
    IEnumerable<Wait> BackMatAction()
    {
        yield return Until(() => Game.isInit);
        var paid = Math.Max(Stage.Store.Int(PaidKey), GetBuildingCost()); // older games only noted that it was
        Stage.Store.Delete(PaidKey);
        Price.Coins(paid).And(Alloy, GetBuildingMatNum()).GiveBack();
    }
}
