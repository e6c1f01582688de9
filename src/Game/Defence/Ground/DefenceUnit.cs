/*
 * Holds up monsters at a place before the turret until its hit points run out or the battle ends.
 * FlashData gives it its kind, then baseSign must be set, then OnSeted takes one from the
 * warehouse and enters it among the horde's barriers. Until then Update does nothing; afterwards
 * it looks for monsters in reach at intervals and runs BeAttacked for each, which leads to OnHurt.
 */
namespace Lamplight.Game.Defence;

/// <summary>Sandbags, wire or half a bus: walkers strike it until it breaks, and stand where the guns reach them meanwhile.</summary>
public sealed class DefenceUnit : Script, IBarrier
{
    const float BeforeIt = 1, Shakes = .3f;

    public int defenceId;
    public float hp = 1000;
    public bool isSeted;
    public DefenceBaseSign? baseSign;
    public Model model = null!;

    MonBloodUnit? bloodUnit;
    Every contact = new(2), looksForPeace = new(5);

    /// <summary>Half its length along and across the enemy's way.</summary>
    public Vector2 Half => new(.5f, 1.5f);

    /// <summary>Becomes a thing of this kind.</summary>
    public void FlashData(int defenceId)
    {
        this.defenceId = defenceId;
        model.use = "defence." + defenceId;
        hp = GetDefHP();
    }

    /// <summary>
    /// A kind without a record gets 1000.
    /// </summary>
    public int GetDefHP() => (int)(GameInfo.Instance.itemDefData.GetValueOrDefault(defenceId)?.GetDefCycle() ?? 1000);

    /// <summary>Stands on its place from now on; it is taken from the warehouse.</summary>
    public void OnSeted()
    {
        // Without a place it is destroyed before the warehouse or the horde's list is touched.
        if (baseSign == null)
        {
            Object.Destroy();
            return;
        }
        isSeted = true;
        baseSign.OnSetDefence(this);
        GameInfo.Instance.SubObjFormWareHouse(defenceId, 1);
        Horde.Here.Barriers.Add(this);
        MyTool.SetVFX(null, VFX.fx_buildingRepair, Position);
    }

    /// <summary>
    /// Whether it broke, was carried home or outlasted the battle, it leaves the horde's list here.
    /// </summary>
    protected override void OnDestroy() => Horde.InstanceOrNull?.Barriers.Remove(this);

    protected override void Update()
    {
        if (!isSeted) return;
        if (contact.Due()) JudegeAroundMon();
        if (looksForPeace.Due() && !HomeBattle.Instance.IsFought) Object.Destroy();
    }

    void JudegeAroundMon()
    {
        foreach (Monster monster in Reach.Box<Monster>(Stage, Position + BeforeIt * Vector3.UnitX,
            new Vector3(Half.X + .5f, 1.5f, Half.Y), Reach.Monsters))
        {
            if (monster.IsAlive) Run(BeAttacked(monster));
        }
    }

    IEnumerable<Wait> BeAttacked(Monster monster)
    {
        yield return Seconds(Chance.Range(0, .6f));
        // The monster may have died or gone during the random wait, so it is checked again before
        // it strikes.
        if (!monster.Exists() || !monster.IsAlive) yield break;
        monster.mAnimator?.Play("attackNear");
        OnHurt(monster);
        if (Chance.Roll(Shakes)) model.Object.ShakePlace(.3f, new Vector3(.3f));
        yield return Seconds(Chance.Range(0, .6f));
        if (monster.Exists() && monster.IsAlive && Chance.Roll(Shakes)) EffectPool.Here.Play(VFX.fx_hitStone, monster.Position + Vector3.UnitY);
    }

    /// <summary>One blow.</summary>
    public void OnHurt(Monster mon)
    {
        hp -= mon.data.GetDefAttack();
        if (hp <= 0)
        {
            EffectPool.Here.Play(VFX.fx_destroyBuilding, Position + Vector3.UnitY);
            // Frees the place, so that something else can be set there.
            baseSign?.Init();
            Object.Destroy();
            return;
        }
        // The bar is made at the first blow the barrier survives and kept for later ones; 750 left
        // of 1000 sets it to 0.75.
        if (bloodUnit == null && Stage.Resources.Make("Prefabs/Monster/defenceBloodUnit", Object) is { } bar)
        {
            bar.Position = new Vector3(0, 3, 0);
            bloodUnit = bar.Get<MonBloodUnit>();
        }
        bloodUnit?.health = hp / GetDefHP();
    }
}
