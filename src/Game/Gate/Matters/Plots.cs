namespace Lamplight.Game.Gate;

/// <summary>Somebody has a story to tell, and wants the player to take part in it.</summary>
public class Plots : Matter
{
    public override infoType Type => infoType.plots;

    public override bool EndsWithYes => false;

    public override void Open(ActorBase visitor, EventData wish) => DialogSystem.InstanceOrNull?.ShowPlots(visitor);

    /// <summary>The player has said yes and only lets him wait for the end of his story.</summary>
    public override bool IsContent(Client visitor) => visitor.randomEvent is { curFeedBack: true };
}

/// <summary>The same, with a fight to be won and a reward at its end; or somebody who needs heroes, and needs them now.</summary>
public sealed class PlotsMis : Plots
{
    const int Waves = 4, ShareOfFinds = 30; // percent: they want some of it back

    public override infoType Type => infoType.plotsMis;

    public override bool EndsWithYes => true;

    public override void Open(ActorBase visitor, EventData wish)
    {
        if (wish.plots != null) base.Open(visitor, wish);
        else EventShowPanel.InstanceOrNull?.ShowEvent(wish);
    }

    public override string? Lacks(EventData wish) => wish.plots != null || Game.barracks?.Rested().Count > 0 ? null : "army_nobody_rested";

    /// <summary>He has his yes when the heroes are on their way.</summary>
    public override bool TakesMore(Client visitor, EventData wish, Action yes)
    {
        if (wish.plots != null || !Game.mapDefData.TryGetValue(wish.objId, out var place)) return false;
        SendHeroes(place, leave: yes, back: () => Open(visitor, wish));
        return true;
    }

    /// <summary>The player has taken on a story; whoever told it waits. He needn't go at once, and may go again.</summary>
    public static void TakeOn(ChatData offer)
    {
        if (Game.barracks?.Rested().Count > 0) SendHeroes(Game.mapDefData[offer.mapId], offer.misId);
        else Notices.ShowLine(Text("army_nobody_rested"));
    }

    static void SendHeroes(MapData place, int misId = 0, Action? leave = null, Action? back = null)
    {
        var street = new MapData();
        Records.Copy(place, street);
        street.matOuputRate = street.matOuputRate * ShareOfFinds / 100;
        if (!HelpWanted.IsCaptive(street.endNpc)) street.endNpc = 0;
        var map = BattleMapData.GetExploreDataByRef(street, 0);
        map.misId = misId;
        if (map.gridList.Count > Waves) map.gridList.RemoveRange(0, map.gridList.Count - Waves);
        SlotSetWin.InstanceOrNull?.FlashData(map, null, [.. Game.barracks!.Rested().Take(BattleFieldManager.MostPlayed)], back, leave);
    }

    public override void OnRefuse(Client visitor, EventData wish) => visitor.Say("。。。。。。");
}
