using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// What a death does to those around, and what falls out of pockets.
public partial class ActorBase
{
    const float Earshot = 5, SameFloor = 1;
    const int ToughGuy = Ids.robID; // has seen worse
    const int MostCoins = 15;

    /// <summary>Bystanders are shocked, and some run.</summary>
    public void EffectAroundOnDeath()
    {
        if (HomeFieldManager.InstanceOrNull is not { } home) return;
        foreach (var other in home.allClientsList.ToArray())
            if (other.Exists() && other != this && IsWitness(other)) other.Witness(Position);
    }

    bool IsWitness(ActorBase other) =>
        !other.isDead && other.actionState != leave && !other.inLuckResAction && other.ID != ToughGuy
        && MathF.Abs(other.Position.Y - Position.Y) < SameFloor && Vector3.Distance(other.Position, Position) < Earshot;

    void Witness(Vector3 place)
    {
        if (Chance.Roll(0.1f)) TransState(Position.X > place.X ? leave : escape);
        SetMaxSpeed(5);
        var isUsual = Chance.Roll(0.7f);
        if (Chance.Roll(0.2f)) ShowMood(isUsual ? Mood.shocked : Mood.drool);
        else Say(isUsual ? "好可怕！" : "有人死亡！");
    }

    /// <summary>Coins burst out of somebody and fly to this person. They are only seen: whoever owes them books them.</summary>
    public virtual void DropCoin(ActorBase actor, int getedObjNum)
    {
        for (var i = Math.Min(getedObjNum, MostCoins); i > 0; i--)
        {
            if (HomeFieldManager.InstanceOrNull?.GetMatObj(Ids.coinID, actor.Position + Chance.InSphere() + Vector3.UnitY) is not { } coin) return;
            coin.Leap(5 * Chance.InSphere());
            coin.DoDestroyDelay(1.5f);
            coin.Object.MoveToWorld(Position + new Vector3(5, 10, 0), 0.3f).After(1.2f);
        }
    }
}
