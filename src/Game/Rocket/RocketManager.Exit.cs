namespace Lamplight.Game.Rocket;

// Three boulders close the exit of the shaft. Nobody works below before they are blasted away.
public sealed partial class RocketManager
{
    const string ExitIsOpen = "rockIsActive"; // without a slot behind it: from the time when all kept games shared one shaft
    static readonly int[] AtExit = [147, 149, 152];

    public static readonly Price PriceOfExit = Price.Of(Ids.grenadeID, 20);

    bool isOpen;

    /// <summary>The way into the shaft has been blasted open.</summary>
    public bool IsActive() => isOpen;

    /// <summary>Its charge has been lit: no crew need go there.</summary>
    public bool IsAboutToBurst(StoneInRockCave stone) => isOpen && ExitBoulders.Contains(stone);

    static string ExitKey(int slot) => $"{ExitIsOpen}_{slot}";

    void SaveExit(int slot) => Stage.Store.Set(ExitKey(slot), isOpen ? 1 : 0);

    /// <summary>What was open when the game was saved is open, however far the blast had come.</summary>
    void LoadExit()
    {
        var (store, key) = (Stage.Store, ExitKey(ArchiveInfo.Slot));
        isOpen = store.Has(key) ? store.Int(key) == 1 : store.Has(ExitIsOpen);
        if (!isOpen) return;
        foreach (var boulder in ExitBoulders.ToArray()) stoneManager.OnDesotryStone(boulder); // and what lay on them follows
    }

    IEnumerable<StoneInRockCave> ExitBoulders => AtExit.Select(index => stoneManager.stoneList[index]).Where(stone => stone.IsThere);

    /// <summary>It counts as open from the first moment on: whoever leaves the game in the middle has paid for it.</summary>
    public void DoBombDoor()
    {
        isOpen = true;
        Run(DoBombDorrAction());
    }

    IEnumerable<Wait> DoBombDorrAction()
    {
        Notices.ShowTip(Text("爆破火箭出口"));
        CamContrallor.InstanceOrNull?.SliderToPos(stoneManager.stoneList[AtExit[1]].Position, slider: true, mayStay: false);
        yield return Seconds(1);
        foreach (var boulder in ExitBoulders.ToArray())
        {
            boulder.Burst(VFX.fx_StoneDestroyB, byCharge: true);
            Tremor.Shake(boulder.Position);
            yield return Seconds(.5f);
        }
        yield return Seconds(1.5f); // the dust settles
        if (stoneManager.Next is { } first) GameBeginFlow.InstanceOrNull?.ShowFingerForObj(first.Object);
    }
}
