/*
 * Runs a raid on one factory as a timed routine. Come settles on a target, gathers the band, lets
 * each robber within reach try to grab something once a second, then sends them off and reports
 * the losses. The band list and the stolen tally are shared by these steps, and an empty tally
 * means the raid brought nothing, which changes the farewell and skips the list of losses.
 * Subclasses vary the size of the band, its reach, its armful and its words.
 */
namespace Lamplight.Game.Defence;

/// <summary>After a lost raid a band carries off what a factory has made. After loading they have the rest of their time.</summary>
public class Plunder : Visit
{
    const int WorthTheWay = 30;
    const int Lasts = 25, NearlyOver = 17; // seconds
    /// <summary>
    /// Chance per robber and second: with all 30 within reach, about six tries succeed each second.
    /// </summary>
    const float Grabs = .2f;

    public override int CurType => 66;

    protected virtual int Robbers => 30;
    /// <summary>How many pieces one of them takes at once.</summary>
    protected virtual int Armful => 1;
    protected virtual float Reach => 12;
    protected virtual string Arrival => "过来一批人，他们要进行抢劫！";
    protected virtual string Farewell => "家园被蛮荒土匪洗劫了！";

    protected List<Client> band = [];
    /// <summary>
    /// Item id to pieces taken, counting both those from the factory and the extra ones from the
    /// warehouse.
    /// </summary>
    readonly Dictionary<int, int> stolen = [];

    protected override IEnumerable<Wait> Come()
    {
        // A stamp already in itemId that still finds its building wins over a new choice, so a
        // resumed raid stays at the same factory.
        if ((Home.GetBuildingByDateStamp(coming!.itemId) ?? Choose()) is not { } target) yield break;
        coming.itemId = target.data.dateStamp;
        GatherFor(target);
        Tell(Text(Arrival), target);
        yield return Seconds(3);
        ShowItself(target);
        var isScared = false;
        // Resumed at 20, it runs five more passes; it ends sooner if the building is gone.
        for (; coming.itemNum < Lasts && target.Exists(); coming.itemNum++) // seconds, kept over a load
        {
            if (!isScared && band.Any(robber => IsIn(robber, target)))
            {
                isScared = true;
                ScareCustomers(target);
            }
            foreach (var robber in band)
                if (IsIn(robber, target)) Grab(robber, target);
            // Tested for equality, so it's told at most once, and not at all if nothing has been
            // taken by that second.
            if (coming.itemNum == NearlyOver && stolen.Count > 0) Tell(Text("好不容易生产的东西快被抢完了！"), target);
            yield return Seconds(1);
        }
        coming = null;
        Tell(Text(stolen.Count > 0 ? Farewell : "plunder_nothing"), target);
        // The filter is evaluated as the loop advances, one robber a frame, so whoever dies
        // meanwhile is skipped.
        foreach (var robber in band.Where(robber => robber.Lives()))
        {
            GoHome(robber);
            yield return NextFrame;
        }
        if (stolen.Count == 0) yield break;
        yield return Seconds(4);
        Tell(string.Join("  ", stolen.Select(loss => $"{GUItool.NameOf(loss.Key)} -{loss.Value}")), target);
    }

    /// <summary>They like a factory whose goods fill a shelf. None where every door is shut.</summary>
    Building? Choose()
    {
        var factories = Home.GetActivedBuildingList().FindAll(room => room is { isFactory: true, data.hasBuilded: true });
        // Barred rooms are dropped before OpenDoors runs, so that call can't bring them back into
        // this choice.
        var shut = factories.RemoveAll(room => room.IsBarred);
        Home.OpenDoors();
        if (factories.Count == 0)
        {
            if (shut > 0) Notices.ShowTip(Text("SCContent_2440"));
            return null;
        }
        // One kind of goods must reach the threshold by itself: 30 of one will do, 29 each of two
        // won't.
        var rich = factories.FindAll(room => Game.wareHouse.warehouseObjDic.Any(
            stock => stock.Value >= WorthTheWay && Game.itemDefData.TryGetValue(stock.Key, out var item) && item.building == room.data.ID));
        return Chance.Pick(rich.Count > 0 ? rich : factories);
    }

    /// <summary>Nobody who has just lost a fight looks at anything else.</summary>
    protected virtual void ShowItself(Building target) => CamContrallor.InstanceOrNull?.SliderToPos(target.Position, false);

    void GatherFor(Building target)
    {
        // A band that already has members isn't topped up, only given its orders below.
        for (var i = band.Count > 0 ? 0 : Robbers; i > 0; i--)
        {
            if (Visitors.CreatClient(Visitors.GetSysClientClientId(Chance.Range(0, 3)), null) is not { } robber) continue;
            robber.Position = new Vector3(Chance.Range(15, 39), Altitude.Road, Chance.Range(0f, 3));
            band.Add(robber);
        }
        foreach (var robber in band)
        {
            (robber.isBad, robber.curBuilding, robber.visit, robber.leader) = (true, target, this, null);
            robber.TransState(ActionState.goDoBadThing, true);
            robber.SetMaxSpeed(Chance.Range(5f, 8));
            robber.SetTarget(target.GetRandomPos());
        }
    }

    void GoHome(Client robber)
    {
        robber.TransState(ActionState.leave, true);
        robber.SetMaxSpeed(Chance.Range(5f, 8));
        if (stolen.Count > 0 && Chance.Roll(.3f)) robber.Say(Chance.Roll(.5f) ? "等下再过来" : "好久没有这样吃饱过了！");
    }

    bool IsIn(Client robber, Building target) =>
        robber.Lives() && robber.actionState != ActionState.leave && Vector3.Distance(robber.Position, target.Position) < Reach;

    static void ScareCustomers(Building target)
    {
        // Copies the keys, so the loop doesn't depend on the dictionary staying unchanged while
        // customers are sent away.
        foreach (var customer in target.waitPersonDic.Keys.ToList())
        {
            if (!customer.Exists() || customer.actionState == ActionState.leave) continue;
            customer.TransState(ActionState.leave, true);
            customer.SetMaxSpeed(5);
            customer.ShowMood("", Mood.angry);
        }
    }

    /// <summary>Some run after them with the bill.</summary>
    void Protest(Building target)
    {
        foreach (var worker in target.actorList)
        {
            if (!worker.Exists() || !Chance.Roll(.2f)) continue;
            worker.SetTarget(target.GetRandomPos());
            worker.Say("你们没给钱啊");
        }
    }

    void Grab(Client robber, Building target)
    {
        robber.mAnimator?.Play("attackAdmin");
        if (Chance.Roll(Grabs) && Home.GetItemFormBuildingByRob(robber, target) is > 0 and var item)
        {
            // The first piece comes from the factory, the rest from the warehouse as far as stock
            // goes: an Armful of 4 with 2 in store takes 3 in all.
            var more = Math.Min(Armful - 1, Game.GetObjStoredNum(item));
            if (more > 0) Game.SubObjFormWareHouse(item, more);
            stolen[item] = stolen.GetValueOrDefault(item) + 1 + more;
            robber.Say(Chance.Roll(.5f) ? "抢啊！" : "好多好吃的！");
            Protest(target);
        }
        else if (Chance.Roll(.3f)) robber.ShowMood(Mood.drool); // and so one sees who doesn't belong here
        // Chosen anew after every try, successful or not, which keeps the robbers moving about.
        robber.SetTarget(target.GetRandomPos());
    }

    /// <summary>One line from their arrival to what is gone.</summary>
    void Tell(string words, Building target) =>
        InfoTipManager.Tell(words, infoTipType.warning, 20, target.Position, about: this)?.data!.staysPut = true;
}
