namespace Lamplight.Game.Rocket;

/// <summary>A crew breaks one boulder, climbs down to where the pieces have fallen, and is fetched with the gravel.</summary>
public sealed class BoulderJob : ShaftJob
{
    const float Gathers = 10;

    public StoneInRockCave boulder = null!;
    public int way; // its place in Breaking.Ways
    public int left = -1; // seconds of work, once it has begun

    BuildingActionUnit? bar;
    SceneObject? atWork; // what one sees of it beside the people

    Breaking Breaking => Breaking.Ways[way];

    protected override int Mission => CrewMission.Digging;
    protected override ActionState Work => ActionState.doDestroyStone;
    public override Price Price => Breaking.Price;

    protected override void Awake()
    {
        boulder.job = this;
        bar = MainUIPanel.InstanceOrNull?.DesotyStoneActionMood(boulder);
        bar?.ShowAwaited();
    }

    protected override void OnEnd()
    {
        if (boulder.job == this) boulder.job = null;
        PutAway();
    }

    void Tell(string key, Vector3 where) => InfoTipManager.Tell(OwnWords.Anew(key), seconds: 15, place: where, about: this);

    void PutAway()
    {
        if (bar.Exists()) bar.DoDestroy();
        if (atWork.Exists()) atWork.Destroy();
    }

    protected override IEnumerable<Wait> Story(bool isThere)
    {
        void Begin(Client member) => member.stone = boulder;

        if (isThere) StandAt(boulder.GetRandomPos, Begin);
        else
        {
            yield return ToEnd(RideDown(() => boulder.Place));
            if (!boulder.IsThere)
            {
                Notices.ShowTip(Text("采石工发现没有石头可以采集。返回了！"));
                PayBack("shaft_rock_gone");
                yield return ToEnd(ReturnToLedge());
                yield break;
            }
            yield return ToEnd(GetOff(boulder.GetRandomPos, Begin));
        }
        yield return ToEnd(BreakIt());
        yield return ToEnd(Gather());
    }

    IEnumerable<Wait> BreakIt()
    {
        if (left < 0) left = Breaking.Seconds(members.Count);
        bar?.ShowActionMood(Mood.repair, left);
        Tell("采石队破坏石块中", boulder.Position);
        atWork = Stage.Resources.Make("Prefabs/Scence/BoulderWork", boulder.Object)!;
        atWork.WorldPosition = boulder.Position + new Vector3(0, 0, Shaft.BeforeRock);
        atWork.WorldRotation = Quaternion.Identity;
        for (var end = Now + left; Now < end && boulder.IsThere; left = Math.Max(0, (int)(end - Now)))
        {
            if (Chance.Roll(.005f)) boulder.DropedOneMat(false);
            yield return Seconds(1);
        }
        var where = boulder.Position;
        if (Breaking.IsBlast && boulder.IsThere) LayCharge();
        foreach (var member in members) member.GoAroundStoneOrPlane(where);
        yield return Seconds(Breaking.Fuse);
        if (boulder.IsThere)
        {
            IsOwed = false;
            var tookOthers = Ember.stoneManager.Break(boulder, Breaking);
            Tell(tookOthers ? "炸弹引爆了周围类似巨石" : "石块破裂，采石队去下方拾取碎石及零散材料。", where);
        }
        else PayBack("shaft_rock_gone"); // a blast next door was quicker
        PutAway();
    }

    /// <summary>Another crew's charge takes the boulder from under their hands, and one of them with it.</summary>
    internal void BeBombed() => members.Find(member => member.stone == boulder)?.BeBombedAroundStone();

    void LayCharge()
    {
        var charge = atWork!.Find("charge")!;
        charge.Active = true;
        charge.Get<Billboard>()!.picture = $"Item/{Breaking.Charge}";
    }

    /// <summary>On the floor everybody sorts the pieces, until the lift takes them and the gravel up.</summary>
    IEnumerable<Wait> Gather()
    {
        yield return UntilAll(ActionState.doGetLittleStone);
        Tell("采石队在发射台拾取碎石", Ember.GetBelowRandomPos());
        yield return Seconds(Gathers);
        yield return Until(() => Lift.GoToBelow(members));
        yield return Until(() => Lift.Waits(members));
        yield return ToEnd(Lift.FillStone());
        yield return ToEnd(RideUp());
    }
}
