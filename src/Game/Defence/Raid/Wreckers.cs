/*
 * Plays out the aftermath as a coroutine: it settles on one room, sends a band into it and waits
 * until the room is broken, gone or the time is up. Only a broken room leads on to the warnings
 * and the sale of its missing part. The choice is kept in the visit's record, coming, which is
 * dropped once the wait ends. PullAPlug stands apart from this and cuts the power of one running
 * factory.
 */
namespace Lamplight.Game.Defence;

/// <summary>After a lost raid some of the victors take a factory apart. Its part turns up with a dealer later.</summary>
public sealed class Wreckers : Visit
{
    const int Robber = 200;
    const float Longest = 90, Quiet = 10, UntilItIsSold = 30;

    public override int CurType => 67;

    /// <summary>Rooms that stand open and still.</summary>
    public static List<Building> Prey => Home.GetAllBuilding().FindAll(room => room.CanRobed());

    /// <summary>The victors switch a factory off to see what it is made of.</summary>
    public static void PullAPlug()
    {
        var running = Home.GetAllBuilding().FindAll(room => room is { isFactory: true, turnOnPower: true, IsBarred: false });
        if (running.Count > 0) Stage.Current.Chance.Pick(running).TurnOnPower = false;
    }

    protected override IEnumerable<Wait> Come()
    {
        // A stamp already in the record leads back to that building; if none bears it, the room is
        // drawn from Prey.
        var prey = Home.GetBuildingByDateStamp(coming!.itemId) is { } chosen ? [chosen] : Prey;
        Home.OpenDoors();
        if (prey.Count == 0) yield break;
        var room = Chance.Pick(prey);
        coming.itemId = room.data.dateStamp;
        Tell("敌人正在进行破坏和劫掠！！");
        var band = new List<Client>();
        for (var i = Chance.Range(15, 19); i > 0; i--)
        {
            if (Visitors.CreatClient(Robber, null) is { } wrecker)
            {
                wrecker.Position = room.GetRandomPos();
                (wrecker.isBad, wrecker.curBuilding) = (true, room);
                wrecker.TransState(ActionState.goDestroy);
                band.Add(wrecker);
            }
            yield return NextFrame;
        }
        yield return Seconds(1);
        CamContrallor.InstanceOrNull?.SliderToBuildingPos(room, true);
        // Checked once a second, so a broken room may be noticed a second late.
        for (var until = Now + Longest; Now < until && room.Exists() && !room.IsBroken();) yield return Seconds(1);
        coming = null;
        if (!room.Exists() || !room.IsBroken())
        {
            foreach (var wrecker in band)
                if (wrecker.Exists()) wrecker.TransState(ActionState.leave, true);
            yield break;
        }
        InfoTipManager.Tell(Text("工厂被破坏了，工厂部件被拆了！"), infoTipType.warning, 15, room.Position, about: this);
        yield return Seconds(Quiet);
        InfoTipManager.Tell(Text("工厂部件会在黑市上流通"), about: this);
        yield return Seconds(UntilItIsSold);
        // The part is looked up only now, 40 seconds after the warning, so the room's state at
        // this moment decides.
        if (room.Exists() && room.GetMissedPartId() is > 0 and var part) Home.CreateSaleBuildingPartClient(part); // unless it has been mended
    }

    void Tell(string key) => Notices.ShowTip(Text(key));
}
