namespace Lamplight.Game.Defence;

/// <summary>Those who weren't fed at the gate help themselves in the kitchen. A tap sends one of them out again, with nothing.</summary>
public sealed class HungryPlunder : Plunder
{
    const int Kind = 77;

    public override int CurType => Kind;

    protected override int Robbers => 8;
    protected override int Armful => 5; // one to eat, four for the way
    protected override float Reach => 6; // so that there is time to tap them
    protected override string Arrival => "进来一批不速之客！";
    protected override string Farewell => "家园被一帮饥民强夺了！";

    /// <summary>Behind a shut door nobody finds anything to eat.</summary>
    public static void Send(List<Client> bold)
    {
        if (Home.GetActivedBuildingListByID(Ids.foodFactoryID).Find(room => !room.IsBarred) is not { } kitchen) return;
        Begin<HungryPlunder>(visit => (visit.band, visit.coming) = (bold, new RandomEvent { curType = Kind, itemId = kitchen.data.dateStamp }));
    }

    /// <summary>The notice leads there; the player may be busy.</summary>
    protected override void ShowItself(Building target) { }

    public override void OnTapped(Client member)
    {
        if (member.actionState != ActionState.goDoBadThing) return;
        member.Say("!!!");
        member.TransState(ActionState.leave, true);
        member.SetMaxSpeed(7);
    }
}
