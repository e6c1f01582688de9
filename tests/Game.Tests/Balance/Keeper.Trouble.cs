namespace Lamplight.Game.Tests.Balance;

// What goes wrong in the bunker and on the road before it.
public sealed partial class Keeper
{
    const int Stuffy = 50, Teases = 4;

    Every sometimes = new(15); // whoever looks round all the time doesn't search every corner

    void SeeToTrouble()
    {
        if (!sometimes.Due()) return;
        foreach (var thief in Stage.Objects.Every<Intruder>().Where(thief => thief.Exists() && thief is { beDrived: false, IsGuest: false }).ToList())
            for (var tap = 0; tap < 5; tap++) thief.BeClickedByPlayer();
        foreach (var ill in Stage.Objects.Every<Infection>().ToList())
        {
            ill.Treat();
            Used.Add(nameof(Infection));
        }
        foreach (var leak in Stage.Objects.Every<SteamLeak>().ToList())
        {
            leak.OnTapped();
            Used.Add(nameof(SteamLeak));
        }
        foreach (var room in Home.GetAllBuilding().Where(room => room.isFactory && room.data.hasBuilded).ToList())
        {
            if (room.GasPercent > Stuffy) room.CallGasGatherByAdmin();
            if (room.InRepair || !room.isDown && !HasSpareFor(room)) continue;
            room.CallRepairOrder();
            if (WarringPanel.Instance.warringWin.IsOpen) WarringPanel.Instance.warringWin.OnConfirm();
        }
        TeasePassers();
    }

    /// <summary>What an informant has seen out there was brought home.</summary>
    bool HasSpareFor(Building room) => room.partsIndexDic.Any(part => part.Value < 0 && Stock(room.GetMissedPartId(part.Key)) > 0);

    /// <summary>Some of a crowd can be talked into something, and who runs for his life is let in.</summary>
    void TeasePassers()
    {
        foreach (var passer in Visitors.Instance.allClientsList.Where(person =>
            person.Exists() && person.visit is RoadCrowd && person.showType != showType.none).Take(Teases).ToList())
        {
            passer.BeClickedByPlayer();
        }
    }
}
