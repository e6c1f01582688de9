namespace Lamplight.Game.Defence;

// What the player orders himself, in a battle at home or for one far away.
public sealed partial class FireControl
{
    const float StrikeLasts = 3, DriveOffLasts = 5, DriveOffRound = .1f;

    const float PointsFor = 5, PointsAround = 5;
    float pointsUntil = float.NegativeInfinity;

    /// <summary>What it costs at most to drive somebody off.</summary>
    public const int DriveOffRounds = (int)(DriveOffLasts / DriveOffRound + .5f);

    /// <summary>The weapon bar fires one kind; who ordered it has paid.</summary>
    public void ActiveWeapon(int weaponId) => Run(DoFireByChoiceWeapon(Guns.GetWeapnListByWeaponId(weaponId)));

    IEnumerable<Wait> DoFireByChoiceWeapon(List<Weapon> weaponList)
    {
        foreach (var gun in weaponList)
        {
            if (!gun.Object.IsShown) continue;
            gun.InitBefShot(isPaid: true);
            if (gun.isMulShot) gun.Fire(Turret.targets.GetFreeTargetAroundWeapon(gun));
            else Run(WeaponDoFire(gun));
            yield return Seconds(0.1f);
        }
    }

    /// <summary>One gun fires its volley at whoever was chosen, and at the next one when that one has fallen.</summary>
    IEnumerable<Wait> WeaponDoFire(Weapon weapon)
    {
        var (began, lasts) = (Now, weapon.interval * weapon.data.GetShowNumV());
        while (Now - began < lasts && weapon.Exists())
        {
            var choosesAnew = IsLed || weapon.target == null || weapon.target == aimRef;
            weapon.Fire(choosesAnew ? Turret.targets.GetFreeTargetAroundWeapon(weapon) : weapon.target);
            yield return NextFrame;
        }
        weapon.InFire = false;
    }

    /// <summary>All guns of a kind fire at once.</summary>
    public void FireSkill(int skillId)
    {
        foreach (var gun in Guns.GetWeapnListByWeaponId(skillId))
        {
            gun.InitBefShot();
            gun.Fire(null);
        }
    }

    public void OnSwitch(int weaponId, bool isAuto)
    {
        if (Turret.data.weaponDataDic.TryGetValue(weaponId, out var record)) record.isAuto = isAuto;
    }

    /// <summary>The player's finger, from -1 to 1 on both axes.</summary>
    public void SetAimObjPos(float x, float y) => aimRef.Position = new Vector3(9 * x, MathF.Max(9 * y + 6, 0), 6);

    /// <summary>For a few seconds all automatic guns fire at those who stand there.</summary>
    public void PointAt(Vector3 place) => (aimRef.WorldPosition, pointsUntil) = (place, Now + PointsFor);

    /// <summary>The player leads the guns, by the stick or by a click on the field.</summary>
    public bool IsLed => inAimEnemy || Now < pointsUntil;

    SceneObject? SomebodyPointedOut(Weapon gun)
    {
        if (!IsLed) return null;
        var first = Chance.Range(0, Attackers.Count);
        for (var i = 0; i < Attackers.Count; i++)
            if (Attackers[(first + i) % Attackers.Count] is var monster && monster.Exists() && monster.IsAlive && TargetFinder.CanHit(gun.data, monster)
                && Vector3.DistanceSquared(monster.Position, aimRef.WorldPosition) < PointsAround * PointsAround) return monster.Object;
        return null;
    }

    public void CancelAimObj()
    {
        pointsUntil = float.NegativeInfinity;
        foreach (var gun in Guns.activedWeaponList) gun.target = null;
    }

    /// <summary>Why nobody would run from the turret just now; empty if they would.</summary>
    public string WhyNotDriveOff() =>
        !Turret.CanFight ? Text(Notices.lackPower)
        : !Guns.WeaponIsChoiced(GunRack.MainGun) ? Text("turret_main_rests")
        : GameInfo.Instance.GetObjStoredNum(Ids.bulletID) < 1 ? string.Format(Text("turret_no_rounds"), GUItool.NameOf(Ids.bulletID))
        : "";

    /// <summary>The tracer guns fire round the ears of a group that the player wants gone. Nobody is hurt, but everybody understands.</summary>
    public void DriveOff(ActorBase leader)
    {
        leader.mCrew.RemoveAll(member => !member.Exists());
        Run(DoDrivedE([leader, .. leader.mCrew]));
    }

    IEnumerable<Wait> DoDrivedE(List<ActorBase> enemies)
    {
        Every round = new(DriveOffRound);
        for (var began = Now; Now - began <= DriveOffLasts;)
        {
            enemies.RemoveAll(enemy => !enemy.Exists());
            var target = enemies.Count > 0 ? Chance.Pick(enemies).Object : null;
            foreach (var gun in Guns.activedWeaponList)
            {
                if (gun.ID != GunRack.MainGun) continue;
                (gun.shotNum, gun.isPaid) = (0, false);
                gun.Fire(target);
                if (round.Due()) gun.ConsumBullet();
            }
            yield return NextFrame;
        }
        CancelAimObj();
    }

    /// <summary>The guns strike into a battle far away, over the heads of whoever waits at the gate.</summary>
    public void EFSS(int weaponId)
    {
        HomeCamForBattle.InstanceOrNull?.ShowHomeCam(weaponId);
        aimRef.Position = new Vector3(30, 15, 0);
        if (weaponId > 4) FireSkill(weaponId);
        else Run(DoEFSS(weaponId));
        foreach (var client in HomeFieldManager.Instance.allClientsList)
            if (client.Exists()
                && client.actionState is ActionState.goWaitForEvent or ActionState.goToBuilding or ActionState.waitForEvent or ActionState.leave)
            {
                client.Say("???");
            }
    }

    IEnumerable<Wait> DoEFSS(int weaponId)
    {
        var guns = Guns.GetWeapnListByWeaponId(weaponId);
        foreach (var gun in guns) gun.InitBefShot();
        for (var began = Now; Now - began <= StrikeLasts;)
        {
            aimRef.Position = new Vector3(30, 15 + 2 * MathF.Sin(5 * (Now - began)), 0);
            foreach (var gun in guns)
            {
                gun.forceFire = true;
                gun.Fire(aimRef);
            }
            yield return NextFrame;
        }
        foreach (var gun in guns) gun.forceFire = false;
    }
}
