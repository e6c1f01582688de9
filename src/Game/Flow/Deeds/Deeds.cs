namespace Lamplight.Game.Flow;

/// <summary>
/// A room tells what has happened, once. Everybody here has a table of the deeds that he cares for; a room knows nobody of them.
/// </summary>
public static class Deeds
{
    /// <param name="about">Goods, a room, a research or whatever else the deed is about.</param>
    /// <param name="at">Where one could see it.</param>
    public static void Tell(Deed deed, int num = 1, int about = 0, Script? at = null)
    {
        GameBeginFlow.InstanceOrNull?.Hear(deed, about);
        Missions.Instance.Hear(deed, num, about);
        Achievements.Hear(deed, num, about);
        TimeSystem.InstanceOrNull?.Hear(deed, num);
        SettlementManager.InstanceOrNull?.Hear(deed, num, about);
        Guides.Instance.Hear(deed, about);
        if (deed == Deed.Sold) HomeFieldManager.InstanceOrNull?.OnSaleGoods(about, num);
        MainUIPanel.InstanceOrNull?.Hear(deed, num, about, at);
    }
}
