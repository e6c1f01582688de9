namespace Lamplight.Game.World;

/// <summary>Puts goods airships on their places over a bunker, and soldiers into its beds, for pictures and for trying things out.</summary>
public sealed class AirshipsSample : Script, IHasSample
{
    public int airships = 3;
    /// <summary>Of each kind.</summary>
    public int soldiers = 24;
    /// <summary>The window of the first one is open.</summary>
    public bool panel;

    public void ShowSample() => Run(Fill());

    IEnumerable<Wait> Fill()
    {
        yield return Until(() => Stage.Objects.Every<BunkerSample>().First().IsReady);
        var game = GameInfo.Instance;
        foreach (var kind in new[] { 1700, 1701, 1703, 1710, 1720 }) game.AddObjToWareHouse(kind, soldiers, true);
        foreach (var airship in Airships.Instance.goodsFeitingList.Take(airships))
        {
            airship.data.isActive = true;
            airship.data.curPower = airship.data.GetDefPower() * (1 - .3f * airship.index);
            airship.ShowOrHide(true);
        }
        if (panel) HomeFeitingPanel.Instance.FlashData(Airships.Instance.goodsFeitingList[1]);
    }
}
