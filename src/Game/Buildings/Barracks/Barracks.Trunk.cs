/*
 * Gives one hero at a time a trunk to unpack: BuildingProcess calls WaitForTrunk again and again,
 * so a try that finds no owner just waits for the next call.
 */
namespace Lamplight.Game.Buildings;

// Whoever has just moved in puts a trunk into the middle of the room and waits for somebody to look.
public sealed partial class Barracks
{
    static readonly Vector3 TrunkPlace = new(-.3f, .3f, 1.4f), BesideIt = new(2.2f, 0, .8f);
    const float NearEnough = 7;

    HeroTrunk? trunk;

    void WaitForTrunk()
    {
        // While one trunk stands, the other newcomers have to wait.
        if (trunk.Exists()) return;
        if (heroList.Find(hero => hero is { data.hasUnpacked: false, actionState: ActionState.rest } && IsInside(hero)) is not { } owner) return;
        if (Stage.Resources.Make("Prefabs/Scence/HeroTrunk", Object)?.Get<HeroTrunk>() is not { } made) return;
        trunk = made;
        trunk.Position = new Vector3(Position.X, FloorHeight, 0) + TrunkPlace;
        trunk.Put(owner);
        owner.SetTarget(trunk.Position + BesideIt);
        InfoTipManager.Tell(string.Format(Text("army_trunk_waits"), owner.data.actorName), infoTipType.info, 15, trunk.Position);
    }

    /// <summary>
    /// GetRandomPos picks places from 6 to the left to 3.5 to the right, so 7 takes them all in.
    /// </summary>
    bool IsInside(ActorBase hero) =>
        MathF.Abs(hero.Position.Y - FloorHeight) < 2 && MathF.Abs(hero.Position.X - Position.X) < NearEnough && !hero.inClimb;
}
