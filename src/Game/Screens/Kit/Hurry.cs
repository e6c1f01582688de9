namespace Lamplight.Game.Screens;

/// <summary>
/// Pure water makes a room faster for a while, or ends its work now. Factories, beds and the research centre can be
/// hurried; the first speed-ups of a day may be a gift of the diary, one pool for all rooms.
/// </summary>
public static class Hurry
{
    const string GiftKey = "freeSet_factory";

    static Stage Stage => Stage.Current;
    static int Today => Stage.Clock.Calendar.DayOfYear;

    /// <summary>Free speed-ups left today.</summary>
    public static int FreeLeft
    {
        get => Stage.Store.Text(GiftKey).Split('_') is [var day, var count]
            && int.TryParse(day, out var given) && given == Today
            && int.TryParse(count, out var left) ? left : 0;
        internal set => Stage.Store.Set(GiftKey, $"{Today}_{value}");
    }

    /// <summary>Haste is of no use to a wreck or in front of a cold furnace, and says so.</summary>
    static bool Helps(Building room)
    {
        if (room is Greenhouse { AwaitedMaterial: > 0 })
        {
            Notices.ShowLine(Notices.lackMat);
            return false;
        }
        if (room.isDown) Notices.ShowLine("当前状态无法进行操作");
        return room.CanHurry && !room.isDown;
    }

    /// <summary>Whoever wants a room to hurry wants light in it, too.</summary>
    static void Light(Building room)
    {
        if (room.data.isOffByOrder) room.OrderPower(true);
    }

    public static Price SpeedUpPrice(Building room) => Price.Water(MyTool.GetMulSpeedCost(room.GetMulSpeedTimeRange()));

    /// <summary>"Faster for 20m": what a speed-up does.</summary>
    public static string FastFor(Building room) => string.Format(Text("hurry_fast_for"), GUItool.TimeDispley(room.GetMulSpeedTimeRange()));

    /// <summary>"Faster 19:40", for a room that is fast already.</summary>
    public static string FastUntil(Building room) =>
        $"{Text("加速中")} {GUItool.TimeDispley(room.GetMulSpeedTimeRange() - room.data.mulSpeedDate, 1)}";

    /// <summary>What ending the present work costs.</summary>
    public static Price FinishPrice(Building room) => Price.Water(MyTool.GetAtonceCost(SecondsLeft(room)));

    /// <summary>The reward of a week, good for today: speed-ups for all rooms, and one harvest at once for beds and one for heaps.</summary>
    public static void Give(int speedUps)
    {
        FreeLeft = speedUps;
        foreach (var kind in new[] { "freeAtOnce_greenHouse", "freeAtOnce_scrapFactroy" }) Stage.Store.Set(kind, $"{Today}_True");
    }

    /// <summary>Today the work of such a room can be ended once for nothing.</summary>
    internal static void GiveFinish(Building room) => Stage.Store.Set(room.FreeFinishKey!, $"{Today}_True");

    public static bool IsFinishFree(Building room) => room.FreeFinishKey is { } key
        && Stage.Store.Text(key) == $"{Today}_True";

    /// <summary>Seconds of work left; a factory never ends, so a fixed stretch of its work is done instead.</summary>
    public static float SecondsLeft(Building room)
    {
        if (room.isFactory) return room.GetMulSpeedTimeRange();
        if (room is ResearchCenter centre) return SecondsLeft(centre);
        return room.data.curProduceMat is { } crop && room.efficient > 0
            ? MathF.Max(0, crop.GetBatchCycle(room) - crop.cycle) / room.efficient
            : 0;
    }

    static float SecondsLeft(ResearchCenter centre)
    {
        if (centre.curScData is not { } research) return 0;
        var effect = centre.GetCurEffectV();
        return effect > 0 ? (research.GetDefScNum() - research.curScNum) / effect : 10000;
    }

    /// <summary>Free as long as there are gifts; else the player is asked.</summary>
    public static void SpeedUp(Building room, Action? then = null)
    {
        if (room.data.isMulSpeed || !Helps(room)) return;
        if (FreeLeft > 0)
        {
            FreeLeft--;
            BeFast();
        }
        else Spend(SpeedUpPrice(room), "加速", room.Exists, BeFast);

        void BeFast()
        {
            Light(room);
            room.SetMulSpeed(true);
            then?.Invoke();
        }
    }

    /// <summary>A line never ends. Doing its work at once does twice as much as a speed-up would.</summary>
    static int SecondsAtOnce(Building factory) => 2 * factory.GetMulSpeedTimeRange();

    /// <summary>What the button says that ends the present work.</summary>
    public static string FinishWords(Building room) =>
        room.isFactory ? string.Format(Text("screen_rush"), SecondsAtOnce(room) / 60) : Text("立即完成");

    /// <summary>Ends the present work after a question.</summary>
    public static void Finish(Building room, Action? then = null)
    {
        if (!Helps(room)) return;
        if (IsFinishFree(room) && HasWork(room))
        {
            Stage.Store.Set(room.FreeFinishKey!, $"{Today}_False");
            DoAtOnce(room);
            then?.Invoke();
            return;
        }
        Spend(FinishPrice(room), "立即完成", () => room.Exists() && HasWork(room), () =>
        {
            DoAtOnce(room);
            then?.Invoke();
        });
    }

    /// <summary>The button has shown the price; nobody is asked again about a drop or two.</summary>
    static void Spend(Price price, string words, Func<bool> isUseful, Action deed)
    {
        const int sip = 2;
        if (price.Parts[0].Num <= sip) price.PayFor(isUseful, deed);
        else price.PayAfterQuestion(words, isUseful, deed);
    }

    /// <summary>A crop that is ripe already only waits for its harvest.</summary>
    static bool HasWork(Building room)
    {
        if (room is Greenhouse { CanFinish: false })
        {
            Notices.ShowLine(Notices.lackMat);
            return false;
        }
        if (!room.isFactory) return SecondsLeft(room) > 0;
        if (ObstacleOf(room) is not { } obstacle) return true;
        // Where materials lack, pictures say which ones it takes.
        if (obstacle == Notices.lackMat && room.processDataDic.GetValueOrDefault(0) is { } piece) Stage.Messages.Send(obstacle, piece);
        else Notices.ShowLine(obstacle);
        return false;
    }

    /// <summary>What keeps a factory from making another piece at once.</summary>
    static string? ObstacleOf(Building factory)
    {
        if (factory.processPlanList[0] == 0) return Text("planFinshed");
        if (factory.processDataDic.GetValueOrDefault(0) is not { } piece || !Building.HasMaterials(piece)) return Notices.lackMat;
        return Boiler.WhyNot(piece.ID) ?? (Building.HasRoomFor(piece) ? null : "仓库已满！");
    }

    static void DoAtOnce(Building room)
    {
        Light(room);
        if (room.isFactory) MakeAtOnce(room);
        else if (room is ResearchCenter centre) centre.ActiveSCAtOnce();
        else if (room is Greenhouse beds)
        {
            Reapers.SendTo(beds);
            beds.SendHavestInfoAtOnce();
        }
        room.needSave = true;
    }

    /// <summary>As many pieces as the line makes in that time, as long as there are materials and room.</summary>
    static void MakeAtOnce(Building room)
    {
        var piece = room.processDataDic[0]!;
        var pieces = SecondsAtOnce(room) / Math.Max(1, (int)piece.GetDefCycleByFactory());
        var made = 0;
        while (made < pieces && room.FinishNow()) made++;
        Notices.ShowLine(Text("完成生产：") + GUItool.Amount(piece.ID, made));
        room.OnActonceFinishProduceByFactory();
    }
}
