namespace Lamplight.Game.Gate;

/// <summary>
/// Somebody has found shelter here from those who were after him. They have followed his tracks, and ask whether they may look
/// round; what comes of either answer is a <see cref="SearchRequest"/>. If he has moved on meanwhile, they pass by unseen.
/// Leaving the game doesn't shake them off.
/// </summary>
public sealed class Hunters : Visit
{
    const int Fewest = 16, Most = 30;

    public Client prey = null!;
    public RandomEvent? guests; // he and his people, as they are remembered

    bool IsHere => GateVisit.IsSheltered(prey);

    protected override IEnumerable<Wait> Come()
    {
        yield return Seconds(Chance.Range(.15f, .4f) * TimeSystem.Instance.oneDayTime);
        while (IsHere && (!Game.InHome || !Worries.HasRoomForMore)) yield return Seconds(1);
        if (!IsHere) yield break;
        var wish = new EventData("我们在找一群被我们追赶多日的敌人，有可能混在你们这里，方便我们搜查一下么!")
        {
            isNormalInfo = false, type = infoType.goFindAndKillActorInAsylum, actorId = GetCivilianID(),
        };
        if (Bring(wish.actorId, "hunter", wish) is not { } leader) yield break;
        leader.enemy = prey;
        Arm(leader);
        leader.GoEventPos();
        leader.SetMaxSpeed(4);
        for (var followers = Chance.Range(Fewest, Most); followers > 0 && leader.Exists(); followers--)
        {
            if (Follow(leader, GetCivilianID(), 3.5f, 4.5f) is { } follower) Arm(follower);
            yield return NextFrame;
        }
        yield return Until(() => !GateVisit.WaitsForAnswer(leader));
        guests?.isHunted = false;
    }

    static void Arm(Client hunter) => hunter.InitAdditons(ActorAttrManager.GetAdditionByType(1));
}
