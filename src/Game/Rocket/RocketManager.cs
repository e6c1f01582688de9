namespace Lamplight.Game.Rocket;

/// <summary>The Ember: its seven parts, its hold, and the shaft in which it waits.</summary>
public sealed partial class RocketManager : Manager<RocketManager>, IStartsWithGame, ISaved
{
    public List<RocketPart> rockPartList = []; // from the escape pod at the top, 200, down to the engine, 206
    public StoneInRockCaveManager stoneManager = null!;
    public RockSlider rockSlider = null!;
    public SceneObject? enterT, belowT; // where crews gather, and the floor on which the pieces fall
    public int totalStoreV = 8000; // what its hold takes: what a rich bunker has piled up by then

    public RockResourceCenter? resourceCenter => GetRockpartByID(RocketPart.Archive) as RockResourceCenter;

    StartStep IStartsWithGame.StartStep => StartStep.Rocket;

    public void Init()
    {
        LoadExit(); // the parts count what lies above them
        foreach (var (place, part) in rockPartList.Index())
        {
            part.ID = RocketPart.EscapePod + place;
            part.Init();
        }
        LoadCurData();
    }

    SaveStep ISaved.SaveStep => SaveStep.RocketParts;

    void ISaved.Save(int slot, bool whole)
    {
        SaveExit(slot);
        SaveCurData(slot);
        foreach (var part in rockPartList) part.SaveCurData(slot);
    }

    public RocketPart? GetRockpartByID(int partId) => rockPartList.Find(part => part.ID == partId);

    /// <summary>What has been dug out below the escape pod has its lamps on, and draws power.</summary>
    public IEnumerable<RocketPart> Lit => rockPartList.Skip(1).Where(part => part is { HasData: true, turnOnPower: true } && part.CanShowUI());

    public Vector3 GetEnterRandomPos() => (enterT ?? Object).WorldPosition + new Vector3(Chance.Range(-3f, 3), 0.5f, 0);

    public Vector3 GetBelowRandomPos() =>
        (belowT ?? Object).WorldPosition + new Vector3(Chance.Range(-13f, 13), 0, Shaft.BeforeRock + Chance.Range(-.4f, .4f));

    /// <summary>Below the ledge, where no stairs lead.</summary>
    public bool IsInShaft(ActorBase person) => person.Exists() && person.Position is { X: > 28.5f, Y: < -4 };

    /// <summary>A component that is still to be found for some part; -1 when that one needs none, 0 when none can be reached.</summary>
    public int GetLostPartId()
    {
        var reachable = rockPartList.Skip(1).Where(part => part.CanShowUI()).ToList();
        return reachable.Count == 0 ? 0 : Chance.Pick(reachable).GetLostPartId();
    }

    public void ResetWeekProfit()
    {
        foreach (var part in rockPartList) part.ResetWeekProfit();
    }
}
