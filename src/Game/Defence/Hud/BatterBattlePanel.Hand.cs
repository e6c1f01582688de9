namespace Lamplight.Game.Defence;

// What the hand does: fires guns, marks where the big things land, leads the automatic ones and taps on the field.
public sealed partial class BatterBattlePanel
{
    public List<WeaponUnitInBattle> weaponUnitList = [], weaponUnitListB = []; // those that aim, and those whose place the player marks
    public Button cancelSetBut = null!;
    public Widget aim = null!, directG = null!, dropG = null!;

    /// <summary>Picked up, and not thrown yet.</summary>
    public WeaponUnitInBattle? clickieWeaponUnit;

    const float UnderFinger = 5;

    internal int thrown, pointed; // since the game was opened

    RangeSignUnit? curRangeSign;

    static FireControl? Fire => Turret?.fire;

    void PrepareHand()
    {
        for (var i = 0; i < weaponUnitList.Count; i++)
        {
            var (direct, drop) = (weaponUnitList[i], weaponUnitListB[i]);
            direct.Get<Widget>()!.Press = isPress => { if (isPress) direct.ChoiceAndActiveWeapon(); };
            drop.Get<Widget>()!.Press = isPress => { if (isPress) PickUp(drop); };
            (direct.keyLabel.text, drop.keyLabel.text) = ((i + 1).ToString(), ((i + 6) % 10).ToString());
        }
        cancelSetBut.Click = ClearAction;
        view.Back = OnBack;
        aim.Get<FollowWorld>()!.Point = () => Fire!.aimRef.WorldPosition;
        InitAttackUIG();
    }

    /// <summary>The bar takes up what was chosen. Everything on it waits for an order at first.</summary>
    public void FlashWeaponUnits()
    {
        for (var i = 0; i < weaponUnitList.Count; i++)
        {
            weaponUnitList[i].FlashData(RecordAt(i));
            weaponUnitListB[i].FlashData(RecordAt(i + weaponUnitList.Count));
        }
        directG.Active = weaponUnitList.Exists(gun => gun.data != null);
        dropG.Active = weaponUnitListB.Exists(gun => gun.data != null);

        static WeaponData? RecordAt(int place)
        {
            var record = Turret?.data.weaponDataDic.GetValueOrDefault(repairBattleList.ElementAtOrDefault(place));
            record?.isAuto = false;
            return record;
        }
    }

    void FollowHand()
    {
        weaponG.Active = !DefenceGround.Instance.IsChoosing; // the menu lies there
        if (Stage.Input.WentDown(Key.Space)) Pause();
        for (var i = 0; i < weaponUnitList.Count; i++)
        {
            if (Stage.Input.WentDown(Key.D1 + i)) Order(weaponUnitList[i]);
            if (Stage.Input.WentDown(i == 4 ? Key.D0 : Key.D6 + i)) Order(weaponUnitListB[i]);
        }
        aim.Active = Fire!.IsLed;
        if (clickieWeaponUnit != null) MoveUnit();
        else if (Stage.Input.WorldTap is { } at) OnClickBaseSign(at);
    }

    /// <summary>Escape and the right mouse button put back what was picked up, or stop the fight for a moment.</summary>
    void OnBack()
    {
        if (clickieWeaponUnit != null) ClearAction();
        else if (DefenceGround.Instance.IsChoosing) LetGoOfPlaces();
        else if (enterBattle) Pause();
    }

    /// <summary>A digit fires a gun or picks it up; with Shift it goes on by itself.</summary>
    void Order(WeaponUnitInBattle gun)
    {
        if (Stage.Input.IsDown(Key.Shift)) gun.OnSwith();
        else if (weaponUnitListB.Contains(gun)) PickUp(gun);
        else gun.ChoiceAndActiveWeapon();
    }

    // What falls where the player wants it

    void PickUp(WeaponUnitInBattle gun)
    {
        if (clickieWeaponUnit == gun)
        {
            ClearAction();
            return;
        }
        if (!gun.CanPay() || !gun.CanShot()) return;
        ClearAction();
        clickieWeaponUnit = gun;
        gun.OnChoiced(true);
        CamContrallor.InstanceOrNull?.frezeX = true;
        cancelSetBut.Active = true;
        BackToNormalTimeScale(false);
        DefenceGround.Instance.ShowLimitRange(true);
    }

    /// <summary>The mark follows the finger, or the mouse also when nothing is pressed; letting go over the field throws.</summary>
    void MoveUnit()
    {
        if (Stage.Input.Touch is not { } finger)
        {
            if (Stage.Input.HasMouse) Mark(Stage.Input.Pointer);
            return;
        }
        var fromBar = finger.Widget != null && finger.Widget == clickieWeaponUnit!.Get<Widget>();
        if (!finger.OnWorld && !fromBar) return;
        Mark(finger.At);
        if (!finger.IsOver) return;
        if (IsOverField(finger.At) && finger.Phase == TouchPhase.Ended) PutDowUnit();
        else if (finger.OnWorld) ClearAction();
    }

    /// <summary>What hangs over the weapon bar when it is let go goes back to it.</summary>
    bool IsOverField(Vector2 at) => Stage.Widgets.PlaceOf(weaponG) is not { } bar || at.Y > bar.Middle.Y + bar.Size.Y / 2;

    void Mark(Vector2 at)
    {
        if (!IsOverField(at)) return;
        curRangeSign ??= DefenceGround.Instance.CreateRangeUnit(clickieWeaponUnit!.data!);
        curRangeSign.FlashPos(at);
    }

    void PutDowUnit()
    {
        var (gun, mark) = (clickieWeaponUnit!, curRangeSign);
        curRangeSign = null;
        ClearAction();
        thrown++;
        mark?.OnActive();
        gun.ChoiceAndActiveWeapon();
    }

    /// <summary>Whatever was picked up goes back.</summary>
    public void ClearAction()
    {
        if (clickieWeaponUnit == null) return;
        clickieWeaponUnit.OnChoiced(false);
        clickieWeaponUnit = null;
        curRangeSign?.Object.Destroy();
        curRangeSign = null;
        cancelSetBut.Active = false;
        CamContrallor.InstanceOrNull?.frezeX = false;
        DefenceGround.InstanceOrNull?.ShowLimitRange(false);
        BackToNormalTimeScale(true);
    }

    /// <summary>A tap on the field: a free place opens its menu, and everywhere else the guns turn to whoever stands nearest.</summary>
    void OnClickBaseSign(Vector2 at)
    {
        LetGoOfPlaces();
        if (Stage.Shown.MainEye is not { } eye) return;
        var (from, way) = Stage.Screen.Ray(at, eye);
        way = Vector3.Normalize(way);
        foreach (var hit in Stage.Bodies.RayAll(from, way, 1000))
        {
            if (hit.Object.GetAbove<Monster>() != null) break; // he stands before it
            if (hit.Object.GetAbove<ITapped>() is not { } tapped || tapped is DefenceBaseSign { IsFree: false }) continue;
            tapped.OnTapped();
            return;
        }
        if (HomeBattle.Instance.Alive.MinBy(Aside) is not { } near || Aside(near) >= UnderFinger) return;
        Fire!.PointAt(near.Position);
        pointed++;

        // How far from the finger somebody is seen.
        float Aside(Monster monster) => Vector3.Cross(monster.Position + Vector3.UnitY - from, way).Length();
    }

    void LetGoOfPlaces()
    {
        if (DefenceGround.Instance.IsChoosing) BackToNormalTimeScale(true);
        DefenceGround.Instance.ShowDefenceBase(true, true);
    }

    // Aiming

    /// <summary>All automatic guns follow the hand, from -1 to 1 on both axes.</summary>
    public void OnAimTarget(float x, float y)
    {
        aim.Active = Fire!.inAimEnemy = true;
        Fire.SetAimObjPos(x, y);
    }

    public void CancalTarget()
    {
        if (!aim.Active) return;
        Fire?.CancelAimObj();
        InitAttackUIG();
    }

    void InitAttackUIG()
    {
        aim.Active = false;
        Fire?.inAimEnemy = false;
    }
}
