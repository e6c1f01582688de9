namespace Lamplight.Game.Combat;

// What a volley of the turret's guns costs. All other weapons shoot freely.
public partial class Weapon
{
    static PowerStationCenter? Power => GameInfo.Instance.powerStation;

    const float Low = 0.25f; // of what twenty minutes of fire need

    Every tells = new(5), looks = new(5); // so that a hungry gun doesn't shout with each shot
    HungrySign? sign;

    bool IsPaidFor => belongPlayer && isBatteryWeapon;

    /// <summary>No power or no ammunition for the next shot.</summary>
    public bool IsLuckBulletByPlayer()
    {
        if (!IsPaidFor) return false;
        if (data.GetPowerV() > 0 && (Power?.GetCurCapcity() ?? 0) < data.GetPowerV())
        {
            if (tells.Due()) Notices.ShowLine(Notices.lackPower);
            return true;
        }
        return GameInfo.Instance.GetObjStoredNum(data.bulletId) < 1;
    }

    /// <summary>In battle it shows in time that its ammunition runs out.</summary>
    void ShowHunger()
    {
        if (!IsPaidFor || !HomeBattle.IsOn || !looks.Due() || GameInfo.Instance.battery?.guns.GetWeapnListByWeaponId(ID).FirstOrDefault() != this)
            return;
        if (GameInfo.Instance.GetObjStoredNum(data.bulletId) >= Low * data.GetMaxBulletCapcity()) return;
        sign ??= Stage.Resources.Make("Prefabs/Gun/hungry", Object)?.Get<HungrySign>();
        sign?.Show(data.bulletId);
    }

    /// <summary>Takes one piece of ammunition and the power of a volley; called by whoever orders the volley.</summary>
    public void ConsumBullet()
    {
        if (!IsPaidFor) return;
        var game = GameInfo.Instance;
        game.SubObjFormWareHouse(data.bulletId, 1);
        HomeBattle.InstanceOrNull?.SetBulletUsed(data.bulletId, 1);
        HomeBattle.InstanceOrNull?.ways.Note(ID, HomeBattle.Instance.curWave);
        Deeds.Tell(Deed.Shot, about: data.bulletId);
        if (data.GetPowerV() > 0) Power?.AddOrSubCapcity(-data.GetPowerV());
    }
}
