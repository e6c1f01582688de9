namespace Lamplight.Game.Tutorial;

// Who comes, what the turret has, and how it follows the hand.
public sealed partial class LongDusk
{
    const int Waves = 10, AtOnce = 14;
    const float Tall = 1.2f;
    const float Toughest = 500; // also of those who lead others: a shell or two
    const float RoadBegins = 98, Hurry = 9, Burst = 5;

    const int StunMortar = 3, FirstOnRoad = 5;
    static readonly int[] Arsenal = [0, 1, 2, StunMortar, FirstOnRoad, 6];

    readonly Queue<int> coming = [];
    int wanted; // so many of them at once
    Every more = new(.25f);

    SceneObject aim = null!;
    bool mayPoint, hasPointed;
    float nextSalvo, betweenSalvos = .8f;

    void GetReady()
    {
        TimeSystem.Instance.curDay = sky.hour;
        Turret.leida?.Active = false; // it would stand before the eye
        aim = new SceneObject("aim", Object) { WorldPosition = new Vector3(34, Altitude.Field, 4) };
        TakeUpArms();
        Battle.BeginAt(wave: 0, of: Waves);
    }

    void TakeUpArms()
    {
        const int rounds = 9000;
        var station = HomeFieldManager.Instance.powerStation!;
        station.data.curCapacityV = station.GetMaxCapcity();
        if (station.adminActor.Exists()) station.adminActor.DoDestroy(); // he has his entrance at the end
        Turret.TurnOnPower = true;
        foreach (var gun in Arsenal.Select(kind => Turret.data.weaponDataDic[kind]))
        {
            // What burns and blinks on the road waits for the hand; by itself it would let nobody through.
            var (waits, strength) = gun.ID >= FirstOnRoad ? (true, .4f) : (false, .8f);
            (gun.isActive, gun.isAuto, gun.curWeaponNum, gun.attackMulByOutSide) = (true, !waits, gun.maxWeaponNum, strength);
            // The mortar stuns half of the road: only now and then, or they would never come.
            (gun.cd, gun.bombRangeLv, gun.dizzy) = (gun.ID == StunMortar ? 1300 : gun.cd, 2, 0);
            Game.AddObjToWareHouse(gun.bulletId, rounds, true);
        }
        Turret.data.repairBattleList = [.. Arsenal, .. Enumerable.Repeat(-1, Turret.data.repairBattleList.Count - Arsenal.Length)];
        Turret.guns.InitWeapons();
    }

    /// <summary>The next of those who are on their way.</summary>
    Monster? Call(float from)
    {
        if (coming.Count == 0)
        {
            var all = WaveMakeup.CountGuildMonDicIDList(Waves).SelectMany(wave => wave).SelectMany(group => group)
                .SelectMany(kind => Enumerable.Repeat(kind.Key, kind.Value)).Where(Walks).ToList();
            Chance.Shuffle(all);
            foreach (var kind in all) coming.Enqueue(kind);
        }
        var next = Battle.CreateMon(coming.Dequeue(), true, from, Altitude.Field, Chance.Range(-.5f, 10.5f));
        next?.HP = MathF.Min(next.HP, Toughest);
        return next;
    }

    /// <summary>Few lead others: whoever is that tall hides the rest.</summary>
    bool Walks(int kind) => kind != Giant && !Game.monsterDefData[kind].Flies && (!(Physique.Of(kind)?.Size > Tall) || Chance.Roll(.3f));

    protected override void Update()
    {
        if (wanted > 0 && more.Due())
        {
            Turret.data.hp = Turret.data.GetDefHP();
            Battle.FlashBaseMon();
            for (var missing = Math.Min(AtOnce, wanted - Battle.LastMonNum()); missing > 0; missing--)
                Call(RoadBegins - Chance.Range(0f, 24))?.SetMaxSpeed(Hurry);
        }
        if (!mayPoint) return;
        if (Stage.Input.Touch is { OnWorld: true, IsOver: false } hand) Point(PlaceAt(hand.At));
        else if (Stage.Input.HasMouse) Watch(PlaceAt(Stage.Input.Pointer));
    }

    Vector3 PlaceAt(Vector2 pointer)
    {
        const float nearest = 8, farthest = 75;
        var (from, way) = Stage.Screen.Ray(pointer, eye.eye);
        var place = from + way * (way.Y < -.001f ? (Altitude.Field - from.Y) / way.Y : 2 * farthest);
        return new Vector3(Math.Clamp(place.X, nearest, farthest), Altitude.Field, Math.Clamp(place.Z, -1, 11));
    }

    /// <summary>All barrels turn there at once.</summary>
    void Watch(Vector3 place)
    {
        foreach (var gun in Turret.guns.activedWeaponList) (gun as TurningWeapon)?.Watch(place);
    }

    /// <summary>Everything that fires, fires there, as long as the hand stays.</summary>
    void Point(Vector3 place)
    {
        finger.PointAt(null);
        Turret.fire.PointAt(place);
        foreach (var gun in Turret.guns.activedWeaponList) gun.SetDorpPos(place);
        if (Now < nextSalvo) return;
        nextSalvo = Now + betweenSalvos;
        Watch(place);
        foreach (var kind in Arsenal)
            if (kind != StunMortar) Turret.fire.ActiveWeapon(kind);
        Run(Strike(place));
    }

    /// <summary>The heaviest shell of a salvo is there as soon as its thunder.</summary>
    IEnumerable<Wait> Strike(Vector3 place)
    {
        yield return Seconds(.35f);
        EffectPool.Here.Play(VFX.fx_hugeGunBomb, place);
        MyTool.SetAudio("bigExplosion");
        eye.Shake(.3f, .25f);
        if (!hasPointed) Run(HoldBreath());
        Horde.Here.EachNear(place, Burst, monster => monster.Crush(null));
    }

    /// <summary>For a moment all that the first salvo has thrown hangs in the air.</summary>
    IEnumerable<Wait> HoldBreath()
    {
        hasPointed = true;
        yield return Seconds(.12f);
        Clock.Scale = .25f;
        yield return RealSeconds(.9f);
        Clock.Scale = 1;
    }
}
