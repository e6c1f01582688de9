namespace Lamplight.Game.Tribes;

/// <summary>
/// One of the peoples of the wasteland. It has its turn now and then: either it comes to the bunker with a wish, or it deals
/// with its neighbours. What it thinks, remembers, wants and does has files of its own.
/// </summary>
public sealed partial class Tribe : Script
{
    public const int midMilitary = 3, maxMilitary = 5, midFriendLiness = 50, lowFriendLiness = 20;
    public const int Gangs = 4;

    const int KnowsTheTribes = 31;
    const float aimToPlayerRate = .5f;

    public int ID;
    public TribeData data = new();

    /// <summary>It has had its turn, or somebody else has dragged it into his.</summary>
    public bool inSysActioning;

    static GameInfo Game => GameInfo.Instance;
    static TribeSystem System => TribeSystem.Instance;

    string Me => "tribe_" + ID;
    public string People => Text(Me);

    /// <summary>What it says before the gate it has come to break.</summary>
    public string WarWords => Text($"war_words_{ID}");

    /// <summary>Nobody can tell them apart before the research about them is done; until then they don't take anything personally.</summary>
    public static bool AreKnown => ResearchCenter.Knows(KnowsTheTribes);

    static string Key(int id, int slot) => $"tribe_{id}_{slot}";

    public void LoadData(int slot)
    {
        data = Json.Read<TribeData>(Stage.Store.Text(Key(ID, slot))) is { specailItemIdList.Count: > 0 } saved ? saved : new TribeData(ID);
        LoadMemory(slot);
    }

    public void SaveData(int slot)
    {
        Stage.Store.Set(Key(ID, slot), Json.Write(data));
        SaveMemory(slot);
    }

    /// <summary>A new round of turns begins.</summary>
    public void ResetAction()
    {
        inSysActioning = false;
        if (state.disasterEffV > 0 && --state.disasterEffV == 0) state.curDisaster = Disaster.fine;
        var isHealed = warState == 2 && --state.woundedFor < 1;
        var hasLostHeart = warState == 1 && data.military <= midMilitary;
        if (isHealed || hasLostHeart) warState = 0;
    }

    public void TribeEventTriger()
    {
        if (inSysActioning) return;
        if (Chance.Value > aimToPlayerRate) DoSomthingToPlayer();
        else DoSomthingToOtherTribe();
        inSysActioning = true;
    }
}
