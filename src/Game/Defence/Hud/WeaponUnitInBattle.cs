namespace Lamplight.Game.Defence;

/// <summary>
/// One kind of gun on the weapon bar: how much ammunition it has, when it is loaded, and whether it fires by itself. A volley
/// that is ordered here is paid when the turret begins it.
/// </summary>
public sealed class WeaponUnitInBattle : Script
{
    const float DoubleTap = .1f, NeverBegins = 2;

    public SceneObject powerG = null!, activeSprite = null!, downG = null!;
    public Sprite weaponIconA = null!, weaponIconB = null!, CD = null!;
    public Label weaponName = null!, powerV = null!, numLabel = null!, mulNumLabel = null!, keyLabel = null!;
    public Toggle autoBut = null!;
    public Bar numSlider = null!;

    public WeaponData? data;
    /// <summary>1 while a volley ordered here leaves.</summary>
    public int mulNum;

    float cdTime = 10, cdrefTime, refPressTime;
    Routine? payment;

    static GameInfo Game => GameInfo.Instance;
    static Battery Turret => GameInfo.Instance.battery!;

    /// <summary>From 0 to 1, when it can fire again.</summary>
    float Loaded => MathF.Min(1, (Now - cdrefTime) / cdTime);

    protected override void Awake() => autoBut.Click = OnSwith;

    /// <summary>Takes a kind of gun onto the bar, ready to fire; without one its place isn't there.</summary>
    public void FlashData(WeaponData? data)
    {
        this.data = data;
        Object.Active = data != null;
        OnChoiced(false);
        if (data == null) return;
        (cdTime, cdrefTime, mulNum) = (data.GetCDV(), Now - 100, 0);
        weaponIconA.sprite = weaponIconB.sprite = "skillAtlas/" + data.ID;
        weaponName.key = "weapon_" + data.ID;
        ShowState(data);
    }

    public void OnChoiced(bool show) => activeSprite.Active = show;

    protected override void Update()
    {
        if (data is not { isActive: true }) return;
        if (Loaded >= 1 || Now - cdrefTime >= data.interval * .01f * data.GetShowNumV()) mulNum = 0;
        ShowState(data);
    }

    void ShowState(WeaponData gun)
    {
        var (loaded, power) = (Loaded, gun.GetPowerV());
        (CD.fill, CD.colour, weaponIconA.fill) = (loaded, loaded < 1 ? Tones.Amber : Tones.Good, loaded);
        (mulNumLabel.Active, mulNumLabel.text) = (loaded < 1, MathF.Ceiling((1 - loaded) * cdTime).ToString());
        numLabel.text = Game.GetObjStoredNum(gun.bulletId).ToString();
        Ammunition.Show(numSlider, numLabel, Ammunition.FillOf(gun));
        (powerG.Active, powerV.text) = (power > 0, power.ToString());
        autoBut.on = gun.isAuto;
        downG.Active = gun.IsDown;
    }

    public bool CanShot() => data is { isActive: true, IsDown: false } gun && Turret.guns.WeaponIsChoiced(gun.ID) && Loaded >= 1 && mulNum < 1;

    /// <summary>Whether there are a gun, current and ammunition for a volley; says what is lacking.</summary>
    public bool CanPay()
    {
        if (data is not { } gun) return false;
        var lacks = gun.IsDown ? "turret_gun_is_down"
            : !Turret.turnOnPower ? "炮台已关闭！"
            : Game.GetObjStoredNum(gun.bulletId) <= 0 ? "没有足够的弹药"
            : gun.GetPowerV() > (Game.powerStation?.GetCurCapcity() ?? 0) ? Notices.lackPower : null;
        if (lacks != null) Notices.ShowLine(lacks);
        return lacks == null;
    }

    /// <summary>Orders a volley.</summary>
    public void ChoiceAndActiveWeapon()
    {
        if (data == null || Now - refPressTime < DoubleTap || !CanPay()) return;
        refPressTime = Now;
        if (!CanShot()) return;
        (cdrefTime, mulNum) = (Now, 1);
        Turret.fire.ActiveWeapon(data.ID);
        payment?.Stop();
        payment = Run(PayOnceItFires(Turret.guns.GetWeapnListByWeaponId(data.ID).FindAll(gun => gun.Object.IsShown)));
        Object.ShakeScale(.2f, .1f).RealTime();
    }

    IEnumerable<Wait> PayOnceItFires(List<Weapon> guns)
    {
        yield return NextFrame;
        for (var until = Now + NeverBegins; Now < until; )
        {
            if (guns is [{ } first, ..] && first.Exists() && (first.InFire || first.shotNum > 0))
            {
                ConsumBullet(guns);
                HomeBattle.Instance.ways.Note(WaysOfFighting.ByHand, HomeBattle.Instance.curWave);
                yield break;
            }
            yield return NextFrame;
        }
    }

    /// <summary>One piece for each gun; the twin cannon loads two barrels at once.</summary>
    void ConsumBullet(List<Weapon> guns)
    {
        for (var i = 0; i < guns.Count; i += guns[i].together)
            if (guns[i].Exists()) guns[i].ConsumBullet();
    }

    /// <summary>By itself, or only when told to.</summary>
    public void OnSwith()
    {
        if (data == null) return;
        Turret.fire.OnSwitch(data.ID, !data.isAuto);
        autoBut.on = data.isAuto;
    }
}
