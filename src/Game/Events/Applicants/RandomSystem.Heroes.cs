namespace Lamplight.Game.Events;

// Heroes: people who are willing to go outside, and bring something back from there.
public sealed partial class RandomSystem
{
    const int FirstHero = 3800, LastHero = 3810, HeroesPerCall = 3;
    const int FirstFind = 10, FirstRareFind = 11, LastFind = 25;

    /// <summary>By how rare the hero is: what they find in a day, and the share of it that they want.</summary>
    static readonly (int Gather, int Wage)[] ByStep = [(15, 30), (22, 25), (30, 20)];

    /// <summary>The player calls for heroes who know where these materials lie.</summary>
    public void CallHeroAskJobByPlayer(List<int> matList)
    {
        if (Game.battery is { } turret && turret.Exists()) turret.OnSendRadioMes();
        for (var i = 0; i < HeroesPerCall; i++)
            if (CreateHero(Chance.Range(FirstHero, LastHero), matList) is { } hero) Approach(hero, place: i);
    }

    /// <summary>One who hasn't been called, and walks all the way.</summary>
    public void SendHero() => CreateHero(Chance.Range(FirstHero, LastHero), null);

    public Client? CreateHero(int actorId, List<int>? matList)
    {
        if (!Game.clientDefData.TryGetValue(actorId, out var kind)) return null;
        var (hero, day) = (kind.Clone(), TimeSystem.Instance.oneDayTime);
        hero.actorName = ActorAttrManager.GetActorName(actorId);
        hero.dateStamp = MyTool.GetTimeStamp();
        hero.step = !Chance.Roll(.4f) ? 0 : Chance.Roll(.2f) ? 2 : 1;
        hero.restBaseCycle = (int)(day * hero.step switch { 0 => 6, 1 => 3, _ => 2 });
        if (hero.step == 1) hero.step = 0;
        SetSkillID(hero);
        RollFinds(hero, matList);
        (hero.attrList, hero.age, hero.periodOfValidity) = (GetAttrList(false), Chance.Range(20, 79), Chance.Range(4, 8));
        return SendToGate(actorId, hero, null);
    }

    void RollFinds(ActorData hero, List<int>? wanted)
    {
        var count = Chance.Roll(.6f) ? 1 : Chance.Roll(.8f) ? 2 : 3;
        var left = wanted is { Count: > 0 } ? [.. wanted] : Some(NeededFinds(), count);
        hero.objA = Draw(left, FirstRareFind);
        hero.objB = Draw(left, hero.objA);
        if (count == 3) hero.objC = Draw(left, hero.objA, hero.objB);
        var worth = new[] { hero.objA, hero.objB, count == 3 ? hero.objC : 0 }.Sum(MarketSystem.GetObjCurPrice);
        var (gather, wage) = ByStep[hero.step];
        hero.defWeekSalary = (int)(Chance.Range(.9f, 1.1f) * (worth / (float)count) * (gather * Chance.Range(8, 19)) * (wage * .01f) * .5f);
    }

    List<int> Some(List<int> finds, int count)
    {
        Chance.Shuffle(finds);
        return [.. finds.Take(count)];
    }

    /// <summary>Materials of the wasteland that the known recipes need.</summary>
    static List<int> NeededFinds() => Game.researchCenter is not { } centre ? [] : [.. centre.data.itemClipDataList
        .Where(item => centre.ItemIsActived(item.ID)).SelectMany(item => item.GetMatDic().Keys)
        .Where(id => id is >= FirstRareFind and <= LastFind).Distinct()];

    /// <summary>One of what is left; when nothing is, something that lies near what was drawn before.</summary>
    int Draw(List<int> left, int near, int not = 0)
    {
        if (left.Count == 0) left.AddRange(Enumerable.Range(near - 2, 5).Where(id => id is >= FirstFind and <= LastFind && id != near && id != not));
        var drawn = Chance.Pick(left);
        left.Remove(drawn);
        return drawn;
    }
}
