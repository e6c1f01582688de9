namespace Lamplight.Game.Combat;

// What it holds, how far that reaches, and what a blow with it does.
public sealed partial class Monster
{
    const int Bare = -1;
    const int Gun = 2, Launcher = 3; // where it is held
    const int PacksFrom = 35; // from this day on some of the living bring a jet pack of their own
    const float OwnPack = .1f;

    public SceneObject? attackVfx; // how its blow looks

    int arm = Bare; // the weapon it holds
    Model? thrown; // what it threw last; it finds another like it

    /// <summary>What its row names, a brick that lay about, or what the living have bought here. Everybody else is drawn with something.</summary>
    void TakeUpArms()
    {
        arm = Bare;
        var isLiving = Physique.Of(data.ID) == null;
        if (data.weaponId > 0 && GameInfo.Instance.weaponDefData.ContainsKey(data.weaponId)) arm = data.weaponId;
        else if (!isScatter && type == Strikes && Physique.Of(data.ID)?.Size <= 1 && Chance.Roll(0.1f)) arm = Ids.littleStoneId;
        else if (isLiving && HomeFieldManager.InstanceOrNull?.TakeSoldWeapon() is > 0 and var bought)
        {
            if (bought == Ids.jetpackID) TakeOff();
            else arm = bought;
            Say("raider_customer");
        }
        else if (isLiving && MyTool.InHome && Calendar?.curDay > PacksFrom && Chance.Roll(OwnPack)) TakeOff();
        if (arm != Bare) InitAdditons(arm);
        if (weaponPosType is Gun or Launcher) type = Shoots;
        if (motionType == Flies && isLiving) Hold("held." + Ids.jetpackID, onBack: true);
        attackRange = ReachOf(arm);
    }

    /// <summary>Whoever aims asks its record how it gets about.</summary>
    void TakeOff() => data.motionType = motionType = Flies;

    float ReachOf(int weapon) => weapon switch
    {
        Ids.littleStoneId or Ids.grenadeID => Chance.Range(4f, 12),
        Ids.bombID => Chance.Range(10f, 15),
        Ids.TNTID => Chance.Range(7f, 12),
        _ when motionType == Flies => Chance.Range(10f, 13),
        _ => type == Shoots ? Chance.Range(15, Physique.Of(data.ID)?.Reaches ?? 21) : 2,
    };

    void PlayBlow() => mAnimator?.Play(arm is Ids.grenadeID or Ids.bombID ? "throw" : "attackNear");

    /// <summary>The blow lands, or the shot leaves.</summary>
    void Strike()
    {
        if (Position.X < -2) HurtRepairCrew();
        if (Physique.Of(ID) is { Throws: not "" and var shot } && Chance.Roll(0.25f)) Throw(shot);
        else if (arm == Ids.TNTID) Run(BomberAction());
        else if (type == Shoots || arm is Ids.littleStoneId or Ids.grenadeID or Ids.bombID) Run(ShootFromAfar());
        else HurtTarget();
    }

    float Power => data.GetDefAttack() * (monLeader.Exists() && monLeader.buffType == Encourages ? 1 + monLeader.buffValue * 0.01f : 1);

    /// <summary>A blow reaches whom it fights, and the turret from right before it.</summary>
    void HurtTarget()
    {
        if (target.Exists()) target.OnHurt(Power);
        else if (Position.X < AtTheTurret || motionType == Flies) GameInfo.Instance.battery?.OnHurt(Power);
        ShowBlow();
    }

    void ShowBlow()
    {
        if (attackVfx.Exists()) EffectPool.Here.Leave(attackVfx);
        else EffectPool.Here.Play(VFX.fx_monNearAttack, Position + Object.Forward + Vector3.UnitY);
    }

    IEnumerable<Wait> ShootFromAfar()
    {
        ShowBlow();
        if (arm == Ids.littleStoneId && Chance.Roll(0.1f)) Say("用石头砸死你们！");
        var (victim, place) = (target, target?.Position ?? new Vector3(-1, 32, 5));
        // Slings and bows of the living send something that can be seen on its way.
        var flings = type != Shoots || arm == Bare && Physique.Of(data.ID) == null;
        var way = Vector3.Distance(place, Position) / (flings ? 14 : 60);
        if (flings) Throw("held." + (arm == Bare ? Ids.littleStoneId : arm), place, way);
        yield return Seconds(way);
        EffectPool.Here.Play(VFX.fx_bulletHit, place + Vector3.UnitY, (int)Combat.Surface.armour);
        if (victim.Exists()) victim.OnHurt(Power);
        else GameInfo.Instance.battery?.OnHurt(Power);
    }

    /// <summary>A shot with a life of its own, before the feet of the defenders.</summary>
    void Throw(string kind)
    {
        const float pace = 14;
        var shot = ShotPool.Here.Take(kind);
        shot.Position = Position + new Vector3(0, 3, 0);
        shot.belongPlayer = false;
        shot.FlashData(Power, null);
        var to = new Vector3(MathF.Max(3, Position.X - Chance.Range(6f, 16)), Altitude.Field, Chance.Range(1f, 9));
        var seconds = MathF.Max(0.6f, (Position.X - to.X) / pace);
        shot.Body.Velocity = new Vector3((to.X - Position.X) / seconds,
            (to.Y - shot.Position.Y) / seconds + 4.9f * seconds, (to.Z - Position.Z) / seconds);
    }

    /// <summary>What it had in its hand flies there in a high arc.</summary>
    void Throw(string model, Vector3 to, float seconds)
    {
        thrown ??= (Model)new SceneObject(model, Object).Add(new Model { use = model });
        var thing = thrown.Object;
        thing.StopTweens();
        thing.Active = true;
        var from = Position + 1.6f * Vector3.UnitY;
        thrown.Count(0, 1, seconds, part =>
        {
            thing.Active = part < 1;
            thing.WorldPosition = Vector3.Lerp(from, to, part) + new Vector3(0, 3 * MathF.Sin(part * MathF.PI), 0);
            thing.Angles = new Vector3(0, 0, part * 500);
        });
    }

    /// <summary>It delivers itself.</summary>
    IEnumerable<Wait> BomberAction()
    {
        Say("视死如归！");
        StandStill();
        inFlyAndFall = true;
        foreach (var frame in Leap(new Vector3(0, 32, 5), height: 6, seconds: 1))
        {
            if (!IsAlive) yield break;
            yield return frame;
        }
        EffectPool.Here.Play(VFX.fx_missileBomb, Position);
        GameInfo.Instance.battery?.OnHurt(Power);
        DoDestroy();
    }

    /// <summary>Customers who stand too near are knocked over.</summary>
    void HurtRepairCrew()
    {
        if (!MyTool.InHome || HomeFieldManager.InstanceOrNull is not { } home) return;
        var place = Position + Object.Forward * attackRange;
        foreach (var client in home.allClientsList)
            if (client.Lives() && client is { isBad: false, team: null } && client.ID != Ids.busnessManID
                && Vector3.DistanceSquared(client.Position, place) < 1 && Chance.Roll(0.1f)) client.OnAttAckedAndFly(place);
    }
}
