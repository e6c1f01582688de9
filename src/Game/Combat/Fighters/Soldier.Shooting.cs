namespace Lamplight.Game.Combat;

// A burst of shots, on the ground and from the air.
public partial class Soldier
{
    const float ReadyAfter = 0.3f, AimsFor = 0.3f;

    public float airAttackInterval = 2; // length of a burst

    /// <summary>Shoots at whom it fights until the burst is over, or he is.</summary>
    public virtual IEnumerable<Wait> DoShotInHomeE()
    {
        yield return Seconds(ReadyAfter);
        for (var began = Now; Now - began <= airAttackInterval - 0.05f;)
        {
            if (target is not { IsAlive: true } || !target.Exists() || data.curHp <= 0 || weapon == null) yield break;
            AimAt(target);
            if (Flies) yield return Seconds(AimsFor);
            if (!target.Exists()) yield break;
            SetAttackAnim(2);
            weapon.target = target.Object;
            weapon.preOffset = 0.15f * (target.aiPath?.Velocity.X ?? 0);
            weapon.FireForce();
            yield return Seconds(MathF.Max(0.2f, Pause - (Flies ? 0.6f + AimsFor : 0.6f)));
        }
    }

    /// <summary>Turns to him; whoever hangs in the air also tilts.</summary>
    void AimAt(Monster foe)
    {
        var way = foe.Position - Position;
        var pitch = !Flies || !inAir ? 0 : Math.Clamp(-MathF.Atan2(way.Y, MathF.Abs(way.X)) * 180 / MathF.PI, -60, 60);
        Object.TurnTo(new Vector3(pitch, way.X > 0 ? 90 : -90, 0), AimsFor);
    }
}
