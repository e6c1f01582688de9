namespace Lamplight.Game.Defence;

// Badly hurt it loses its guns one by one, and whoever mends it puts them back up.
public sealed partial class Battery
{
    /// <summary>With more than this part of its strength it keeps all of its guns.</summary>
    public const float GunsHold = .15f;

    const float EachGun = .025f; // of its strength: so much damage costs the next gun, so much mending brings one back
    const float BetweenLosses = .5f, Smokes = 35, LiesAbout = 20, Rises = .7f;
    const float Blast = 9, Stunned = 2;

    static readonly Vector3 OffTheWall = new(5, 6, -7);

    float deatroyWeaponRefTime = float.NegativeInfinity; // when the last gun fell

    /// <summary>From 0 to 1.</summary>
    public float Strength => data.hp / MathF.Max(1, data.GetDefHP());

    /// <summary>How many guns are gone when so much of it is left.</summary>
    static int LostAt(float strength) => strength >= GunsHold ? 0 : 1 + (int)((GunsHold - strength) / EachGun);

    /// <summary>Loses one gun, if any but the main gun is left.</summary>
    public void DestestroyWeapon()
    {
        if (Now - deatroyWeaponRefTime <= BetweenLosses || guns.TakeDown() is not [{ } gun, ..] fallen) return;
        (deatroyWeaponRefTime, needSave) = (Now, true);
        Notices.ShowLine(string.Format(Text("武器被摧毁！"), Text("weapon_" + gun.ID)));
        foreach (var part in fallen) part.LetGo(targets.GetFreeTargetAroundWeapon(part));
        MyTool.SetVFX(null, VFX.fx_StoneDestroyC, gun.Position);
        MyTool.SetVFX(null, "fx_gunLost", gun.Position);
        MyTool.SetVFX(Object, VFX.fx_buildingHurt_B, gun.Position, isSub: true, interval: Smokes);
        CamContrallor.InstanceOrNull?.ShakeCam();
        ThrowOff(gun);
        // Its rounds go off below. While they shake their heads the player can think.
        foreach (Monster monster in Reach.Ball<Monster>(Stage, BeforeTheGate, Blast, Reach.Monsters)) monster.OnDizziness(Stunned);
    }

    /// <summary>Over the wall, and down before those who did it.</summary>
    void ThrowOff(Weapon gun)
    {
        var thing = new SceneObject("gun", Object.Parent) { WorldPosition = gun.Position + Vector3.UnitY };
        thing.Add(new Model { use = "gun." + gun.ID });
        thing.Add<SphereCollider>().radius = .5f;
        var body = thing.Add<Body>();
        (body.Velocity, body.Spin) = (OffTheWall + 2 * Chance.InSphere(), 4 * Chance.InSphere());
        thing.Destroy(after: LiesAbout);
    }

    /// <summary>As if it had never been hit.</summary>
    public void BeWhole()
    {
        data.hp = data.GetDefHP();
        while (guns.Down > 0) guns.PutUp();
    }

    /// <summary>One gun stands again.</summary>
    void PutUpWeapon()
    {
        needSave = true;
        if (guns.PutUp() is not [{ } gun, ..] back) return;
        foreach (var part in back)
        {
            part.Object.Position = -Vector3.UnitY;
            part.Object.MoveTo(Vector3.Zero, Rises).Ease(Ease.OutBack);
        }
        MyTool.SetVFX(null, VFX.fx_repaireBuilding, gun.Position, interval: 2);
        Notices.ShowTip(string.Format(Text("turret_gun_back"), Text("weapon_" + gun.ID)));
        if (repairTeams.Keys.SelectMany(crew => crew.GetTeamActor()).FirstOrDefault(hand => hand.actionState == ActionState.doRepairBattery) is { } hand)
            hand.Say(OwnWords.Anew("turret_gun_back_said"));
    }
}
