namespace Lamplight.Game.Battle;

/// <summary>
/// One of the turret's guns, far behind the heroes, for as long as a strike lasts. What it hits is only shaken; how much the
/// strike hurts is a matter of the face that was won.
/// </summary>
public sealed class FieldStrike : Script
{
    public const float Flight = 1.1f;
    static readonly Vector3 BehindTheHeroes = new(-15, 5.5f, 3);

    Weapon gun = null!;

    public static FieldStrike? Aim(BattleFieldManager field, int kind)
    {
        if (Stage.Current.Resources.Make($"Prefabs/Gun/{kind}")?.Get<Weapon>() is not { } gun
            || !GameInfo.Instance.weaponDefData.TryGetValue(kind, out var row)) return null;
        gun.Object.SetParent(field.ScenceG);
        gun.Position = field.GetMidPos() + BehindTheHeroes;
        var record = row.Clone();
        record.attackMulByOutSide = 0;
        gun.Init(record);
        var strike = gun.Object.Add<FieldStrike>();
        strike.gun = gun;
        strike.Run(strike.Fire(field));
        return strike;
    }

    IEnumerable<Wait> Fire(BattleFieldManager field)
    {
        while (true)
        {
            gun.target = field.Enemies.FirstOrDefault()?.Object;
            gun.forceFire = true;
            gun.FireForce();
            yield return Seconds(.12f);
        }
    }

    /// <summary>Shots that are still in the air may arrive.</summary>
    public void Cease()
    {
        StopRoutines();
        Object.Destroy(1.5f);
    }
}
