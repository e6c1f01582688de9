/*
 * Plays a thief who works in bouts of up to four grabs, a second apart. Intruder sends him to a
 * room that FindTempting accepts and runs WorkIn, which robs a customer or, where none waits, the
 * stores. Only the stores lose goods or coins; a robbed customer costs popularity instead and
 * scares off the queue, through BeStoedClientAction. Both ways go through Grab, which raises
 * getedObjNum, the count by which Intruder sends him home or lets a single tap catch him. Once he
 * is caught, OnDrivenOff decides what he leaves behind.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Rogues;

/// <summary>Takes from pockets where there is a queue, and from the shelves where there is none.</summary>
public sealed class Thief : Intruder
{
    const int Bout = 4;
    const int Bandages = 1044, FewBandages = 10;
    const float HasKey = .4f;

    protected override int Pockets => isHigh ? 6 : 3;
    /// <summary>
    /// Loads, four to a full bout: after the third bout he has 12 and goes home.
    /// </summary>
    protected override int Enough => 10;
    /// <summary>
    /// From the sixth load on, the second grab of his second full bout, one tap drives him off.
    /// </summary>
    protected override int Nervous => 5;
    protected override string[] LooksRound => RogueTalk.ThiefLooksRound;
    protected override string OverheadSign => "thief";
    protected override int CoinsOfATap => 15 * L + 50;

    protected override Predicate<Building> FindTempting() =>
        room => room.isFactory && room.turnOnPower || room.ID == Ids.wareHouseID && room.data.hasBuilded;

    protected override IEnumerable<Wait> WorkIn(Building room)
    {
        var crowd = Victims(room);
        return crowd.Count == 0 ? DoStealingBuilding(room) : DoStealingClient(Chance.Pick(crowd));
    }

    /// <summary>First somebody small notices, then the victim does.</summary>
    IEnumerable<Wait> DoStealingClient(ActorBase victim)
    {
        Say(Chance.Pick(RogueTalk.ThiefFindsVictim));
        MyTool.HearAt("tunelessWhistle", Position);
        SetMaxSpeed(Chance.Range(3.5f, 5));
        yield return ToEnd(Approach(victim));
        if (IsAtWork) Warn(victim);
        var stolen = 0;
        for (; stolen < Bout && IsAtWork && victim.Exists() && Vector3.Distance(Position, victim.Position) < 2; stolen++)
        {
            Grab(stolen);
            StepTo(victim);
            yield return Seconds(1);
        }
        // A bout cut short leaves the victim none the wiser: no cry and no lost popularity, though
        // the loads still count in getedObjNum.
        if (stolen < Bout || !IsAtWork || !victim.Exists()) yield break;
        Say(Chance.Pick(RogueTalk.ThiefHasIt));
        SetMaxSpeed(Chance.Range(3f, 4));
        Run(BeStoedClientAction(victim));
        yield return Seconds(3);
    }

    void Warn(ActorBase victim)
    {
        var witness = Visitors.Instance.allClientsList.Find(person => person.Lives() && person is { isBad: false, team: null } && person != victim
            && Vector3.Distance(person.Position, Position) < 8);
        witness?.Say(Chance.Pick(RogueTalk.SpotsThief));
    }

    /// <summary>One load; the sack shows once it is more than the pockets hold.</summary>
    void Grab(int stolen)
    {
        TransState(stealing);
        ShowMood(Mood.stealing);
        MyTool.HearAt("pocket", Position);
        getedObjNum++;
        // Goes by the grabs of this bout, not by getedObjNum, so the sack starts over in each
        // room. With three pockets it first shows at the fourth grab: .6 + .1 * (4 - 3) = .7. A
        // tap that shakes coins out lowers doropNum by one, and the sack then shows one grab
        // earlier.
        SizeSack(.6f + .1f * (stolen + 1 - doropNum));
        CallPatrols();
    }

    IEnumerable<Wait> DoStealingBuilding(Building room)
    {
        Dictionary<int, int> loot = [];
        for (var stolen = 0; stolen < Bout && IsAtWork && room.Exists(); stolen++)
        {
            Grab(stolen);
            var taken = TakeFrom(room);
            Log($"被盗 {taken.Id} {taken.Num}");
            loot[taken.Id] = loot.GetValueOrDefault(taken.Id) + taken.Num;
            SetTarget(room.GetRandomPos());
            yield return Seconds(1);
        }
        if (loot.Count == 0 || !room.Exists()) yield break;
        BeSpotted();
        var losses = string.Join(Text("，"),
            loot.Select(loss => loss.Value > 1 ? $"{GUItool.NameOf(loss.Key)} x{loss.Value}" : GUItool.NameOf(loss.Key)));
        InfoTipManager.Tell(Text("被盗") + losses, infoTipType.warning, seconds: 15, Position, Band);
        Say(Chance.Pick(RogueTalk.ThiefHasIt));
        SetMaxSpeed(Chance.Range(3f, 4));
        yield return Seconds(3);
    }

    /// <summary>Something of which there is plenty; else a hand into the till.</summary>
    (int Id, int Num) TakeFrom(Building room)
    {
        var game = GameInfo.Instance;
        if (game.wareHouse.GetStolenItem() is > 0 and var item)
        {
            game.SubObjFormWareHouse(item, 1);
            if (HomeFieldManager.Instance.GetItemObj(item, room.GetItemPos() + Chance.InSphere() + Vector3.UnitY) is { } goods)
            {
                goods.Leap(5 * Chance.InSphere());
                goods.FlyToClient(this);
            }
            return (item, 1);
        }
        // Capped by what is there: with 60 coins in the till, a draw of 300 takes 60.
        var coins = Math.Min(Chance.Range(100, 499), game.curCoinNum);
        game.AddOrSubCoin(-coins);
        return (Ids.coinID, coins);
    }

    /// <summary>The victim cries for help, and who stood behind it goes.</summary>
    IEnumerable<Wait> BeStoedClientAction(ActorBase victim)
    {
        // Whoever already cries for help or runs away is not robbed a second time, so popularity
        // drops once.
        if (victim.actionState is askForHelp or escape) yield break;
        var room = curBuilding;
        // Noted before the cry, so whoever joins the queue in the next two seconds is spared.
        // Whoever has left it by then is filtered out before SendAway.
        var others = room.Exists() ? Queue(room).FindAll(person => person != victim) : [];
        victim.TransState(askForHelp);
        victim.ShowMood(Mood.thief);
        victim.CleanBag();
        MyTool.HearAt("stopThief", victim.Position);
        BeSpotted();
        yield return Seconds(2);
        GameInfo.Instance.AddOrSubPopularity(-3);
        InfoTipManager.InstanceOrNull?.InsetOneInfoTip(new InfoTipData(Text("有贼！！！ 声望-3"), false, 7) { type = infoTipType.warning, about = Band }, this);
        SendAway(others.Where(other => other.Exists() && other.actionState == waitForOrder), Mood.shocked);
        yield return Seconds(1);
        if (!victim.Exists()) yield break;
        victim.Say(Chance.Pick(RogueTalk.Robbed));
        victim.TransState(escape);
    }

    /// <summary>What is in the sack stays here.</summary>
    protected override void OnDrivenOff()
    {
        // RunOff empties the bag only after this call, so isFillBag still tells whether he carried
        // a sack.
        Say(isFillBag ? Chance.Pick(RogueTalk.Excuses) : "这儿完全没有下手的空间，走了！");
        // Rolled only while a key is missing. The key comes instead of the sack, never besides it.
        if (Cave.MissingKey > 0 && Chance.Roll(HasKey)) DropKey();
        else if (isFillBag && doropNum >= 0) LeaveSack();
        doropNum -= 2;
        Deeds.Tell(Deed.DroveOffThief);
        Notices.ShowLine(Text("赶走了一个小偷！"));
    }

    /// <summary>Who goes through so many pockets also finds what nobody has missed yet.</summary>
    static void DropKey()
    {
        Notices.ShowTip(Text("小偷身上掉落钥匙！"));
        HomeFieldManager.Instance.GetKey(Cave.MissingKey);
    }

    void LeaveSack()
    {
        if (Chance.Roll(.5f))
        {
            DropCoins(30 * L + 200);
            return;
        }
        var game = GameInfo.Instance;
        // Drawn afresh, not from what he took: loot is forgotten with its bout. With nine of
        // Bandages in store five more come in; with ten it is something else.
        var (thing, num) = game.GetObjStoredNum(Bandages) < FewBandages ? (Bandages, 5) : (Chance.Range(95, 99), Chance.Range(1, 2));
        game.AddObjToWareHouse(thing, num, true);
        Stage.Messages.Send(Notices.showGetObjTip, thing, num);
    }
}
