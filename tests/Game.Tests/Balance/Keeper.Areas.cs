/*
 * Looks after the places outside in one pass: held ones are fed, asked to send what is in demand
 * and reinforced, and only then is at most one new place attacked. The orders go through the
 * game's own windows, which are shared instances, so each method first loads its area with
 * FlashData and then works the controls. A conquest ends in Feed, the same method that tops up
 * places running low.
 */
namespace Lamplight.Game.Tests.Balance;

// Soldiers of the warehouse take places outside, hold them and send ore home.
public sealed partial class Keeper
{
    /// <summary>
    /// A place of strength 100 is attacked only by a troop stronger than 130.
    /// </summary>
    const float SureOfIt = 1.3f, HungryIn = 3;
    const int Rations = 1001, Ointment = 1081;

    /// <summary>What the Ember burns is dug up in two places.</summary>
    static readonly int[] Ores = [16, 19];

    void HoldAreas()
    {
        if (Game.ResearchLevel < 6 || ExplorePanel.Why.Length > 0 || HomeBattle.IsOn) return;
        foreach (var area in Areas.Instance.All.Where(area => area.IsHeld && area.DaysLeft < HungryIn)) Feed(area);
        foreach (var area in Areas.Instance.All.Where(area => area.Demand != null)) area.Send();
        foreach (var area in Areas.Instance.All.Where(area => area.IsHeld && area.GetOutputRate() < 1 && Reserve.AtHome > 0))
            Reinforce(area);
        var ready = Reserve.Ready().Where(kind => kind.Value > 0).OrderByDescending(kind => kind.Value).Take(3).ToDictionary();
        // With fewer than 20 rations nothing new is taken, though the held places have been seen
        // to by now.
        if (ready.Count == 0 || Stock(Rations) < 20) return;
        // Ore places come first, since true sorts above false in descending order; then those with
        // the most unseen neighbours, then the weakest.
        var goal = Areas.Instance.All.Where(area => area.IsSeen && !area.IsHeld && AreaBattle.Strength(ready) > SureOfIt * area.Strength)
            .OrderByDescending(area => Ores.Contains(area.pepleMapData.matA))
            .ThenByDescending(area => area.Neighbours.Count(next => !Areas.Instance.Get(next).IsSeen)).ThenBy(area => area.Strength).FirstOrDefault();
        if (goal != null) Take(goal, ready);
    }

    void Take(AreaUIUnit goal, Dictionary<int, int> troop)
    {
        var choice = SoldierSetWin.Instance;
        choice.FlashData(goal);
        foreach (var (place, (kind, num)) in troop.Index())
        {
            // Picking counts as the first soldier, so five of a kind are one pick and a change of
            // 4.
            choice.playedUnitList[place].Picked!(kind);
            if (num > 1) choice.playedUnitList[place].Changed!(num - 1);
        }
        choice.enterBut.Click!();
        if (FieldBattleWin.Instance.garrisonBut.Active)
        {
            FieldBattleWin.Instance.garrisonBut.Click!();
            Used.Add("garrison");
            Done.Add("took " + goal.Name);
            Feed(goal);
        }
        else FieldBattleWin.Instance.OnExit();
    }

    /// <summary>Whoever comes home from an errand joins those who hold a place, until it is safe.</summary>
    static void Reinforce(AreaUIUnit area)
    {
        var window = MapInfoWinB.Instance;
        window.FlashData(area);
        foreach (var place in window.garrison)
        {
            // When no kind fits, the default pair has key 0, which the test for fresh > 0 turns
            // away.
            var fresh = Reserve.Ready().FirstOrDefault(kind => kind.Value > 0 && !area.pepleMapData.GetSoldierDic().ContainsKey(kind.Key)).Key;
            if (place.soliderId < 1 && area.GetOutputRate() < 1 && fresh > 0) place.Picked!(fresh);
            while (place.soliderId > 0 && area.GetOutputRate() < 1 && place.addNumBut.Enabled!()) place.Changed!(1);
        }
        window.OnExit();
    }

    void Feed(AreaUIUnit area)
    {
        var window = MapInfoWinB.Instance;
        window.FlashData(area);
        // An id below 1 is an empty slot; a supply already chosen is kept and only added to.
        if (area.pepleMapData.foodId < 1) window.supplies[0].Picked!(Rations);
        if (area.pepleMapData.waterId < 1) window.supplies[1].Picked!(Stock(Ointment) > 0 ? Ointment : Game.curDrugId);
        foreach (var supply in window.supplies)
            for (var days = 0; days < 8; days++) supply.OnAddNum();
        window.OnExit();
    }
}
