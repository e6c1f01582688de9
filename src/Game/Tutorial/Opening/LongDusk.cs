namespace Lamplight.Game.Tutorial;

/// <summary>
/// The evening on which the lights went out, told before the first game: the town still has all its guns, and the player points. Nobody
/// has to win it.
/// </summary>
public sealed partial class LongDusk : Script
{
    const int Balloon = 517, Giant = 508;
    static readonly int[] Onlookers = [500, 501, 502, 503, 504, 511, 516];
    const float Burns = 13; // seconds
    const float Stride = 7.5f, EachGun = .51f;
    const int Crowd = 165; // on the field at once
    const int Balloons = 14, Balls = 3, InBall = 12;
    const int InItsShadow = 12; // come with each step of the giant

    static readonly Sight
        Heads = new(new(14, 32.3f, 5), -2.5f, 88, 17, 88, 24),
        AllGuns = new(new(-15.5f, 41.6f, 2.6f), 7.5f, 73, 41, 82, 58),
        OverThem = new(new(-14, 41.2f, 1.2f), 8.5f, 76, 33, 86, 50),
        UpAtIt = new(new(-13, 39.4f, 1), 1.5f, 77, 35, 87, 52),
        TheLamp = new(new(4.5f, 34.6f, -31), 1.5f, 0, 28, 4, 60);

    public DuskEye eye = null!;
    public Sky sky = null!;
    public Model field = null!, gatehouse = null!, road = null!;
    public List<Model> lamps = []; // along the road, the nearest first
    public SceneObject flare = null!, lastLight = null!;
    public Sound music = null!;
    public GuidPointFinger finger = null!;
    public Button skipBut = null!;
    public Label words = null!;
    public Sprite mask = null!;

    SceneObject giant = null!;
    Routine? burning;

    static GameInfo Game => GameInfo.Instance;
    static HomeBattle Battle => HomeBattle.Instance;
    static Battery Turret => Game.battery!;

    protected override void Start()
    {
        skipBut.Click = skipBut.Back = Leave;
        words.alpha = 0;
        flare.Active = finger.Object.Active = false;
        eye.Cut(Heads);
        Run(Tell());
    }

    void Leave() => Stage.Scenes.Load("cg");

    IEnumerable<Wait> Tell()
    {
        yield return Until(() => HomeFieldManager.Instance.initIsOver);
        GetReady();
        yield return Run(SeeThem());
        yield return Run(Hold());
        yield return Run(LoseTheLight());
        yield return Run(KeepOneLamp());
        Leave();
    }

    /// <summary>First only eyes before the sky; then somebody fires a flare, and all barrels turn.</summary>
    IEnumerable<Wait> SeeThem()
    {
        sky.intensity = 0;
        for (var i = 0; i < Crowd; i++)
        {
            if (Call(Chance.Range(33f, 86f)) is not { } one) continue;
            one.aiPath?.canMove = false;
            if (Physique.Of(one.ID)?.Size > Tall) one.Position = one.Position with { X = Chance.Range(58f, 86f) }; // nobody hides the moon
        }
        MyTool.SetAudio("horde");
        mask.FadeTo(0, .4f);
        Say("dusk_1");
        yield return Seconds(1.5f);
        Flare(from: 40);
        yield return Seconds(.9f);
        foreach (var one in Battle.Alive) one.aiPath?.canMove = true;
        eye.Cut(AllGuns);
        eye.Glide(OverThem, 5);
        Watch(new Vector3(40, Altitude.Field, 5));
        music.Play();
        (mayPoint, wanted) = (true, Crowd);
        finger.Object.Active = true;
        finger.PointAt(aim);
        Say("dusk_point");
    }

    /// <summary>More and more of them, on foot, by air and in balls of scrap.</summary>
    IEnumerable<Wait> Hold()
    {
        yield return Seconds(6);
        if (!hasPointed) Say("dusk_point");
        yield return Seconds(4);
        Flare(from: 46);
        yield return Seconds(5);
        wanted += Balloons + Balls * InBall; // those who walk shall not be fewer
        for (var i = 0; i < Balloons; i++) Battle.CreateMon(Balloon, true, Chance.Range(45f, 80f), Altitude.Field, Chance.Range(0f, 10f));
        yield return Seconds(7);
        Flare(from: 52);
        for (var i = 0; i < Balls; i++)
        {
            var from = 64 + 12 * i;
            var ball = MonsterBall.Roll(from, [.. Enumerable.Range(0, InBall).Select(_ => Call(from)).OfType<Monster>()]);
            (ball.Object.Scale, ball.Position) = (new Vector3(2), ball.Position + 2 * Vector3.UnitY);
        }
        yield return Seconds(8);
    }

    /// <summary>With each step of the giant a lamp goes out, and a part of the town; then the guns.</summary>
    IEnumerable<Wait> LoseTheLight()
    {
        giant = Onlooker(Giant, new Vector3(102, Altitude.Field, 5), size: 3.2f, "stomp");
        MyTool.SetAudio("giant");
        betweenSalvos *= 2; // the power fails here, too
        eye.Glide(UpAtIt, 3);
        for (var lamp = lamps.Count - 1; lamp > 0; lamp--)
        {
            giant.MoveTo(giant.Position - new Vector3(Stride, 0, 0), 1.2f);
            for (var i = 0; i < InItsShadow; i++) Call(giant.Position.X + Chance.Range(2f, 14))?.SetMaxSpeed(Chance.Range(5f, 9));
            yield return Seconds(1.1f);
            MyTool.SetAudio("giantStep");
            eye.Shake(.1f + .05f * (lamps.Count - lamp), .4f);
            yield return Seconds(.2f);
            lamps[lamp].use = "dusk.lamp.out";
            sky.townLights = (lamp - 1f) / lamps.Count;
            MyTool.SetAudio("lampsOff");
        }
        field.power = 0;
        giant.MoveTo(giant.Position - new Vector3(2 * Stride, 0, 0), 5);
        Turret.Enabled = false; // nobody puts anything back up
        while (Turret.guns.activedWeaponList.Count > 1)
        {
            Turret.DestestroyWeapon();
            MyTool.SetAudio("bigExplosion");
            eye.Shake(.5f, .4f);
            yield return Seconds(EachGun);
        }
        (mayPoint, wanted) = (false, 0);
        finger.Object.Active = false; // somebody may have only looked on
        music.Stop();
        mask.alpha = 1;
        MyTool.SetAudio("afterBlow");
        yield return Run(GatherRound());
    }

    /// <summary>None of them goes where the light falls.</summary>
    IEnumerable<Wait> GatherRound()
    {
        const float rim = 8;
        const int many = 46;
        Turret.turnOnPower = false; // not by its switch: whoever uses that looks after the guns, too
        (gatehouse.power, road.power, sky.intensity) = (0, 0, .35f);
        (lamps[0].use, lastLight.Active) = ("start.lamp", true);
        foreach (var monster in Battle.Alive.ToArray()) monster.Object.Destroy();
        yield return Seconds(2);
        var lamp = lamps[0].Position;
        for (var i = 0; i < many; i++)
            Onlooker(Chance.Pick(Onlookers), lamp + new Vector3(rim + Chance.Range(0f, 13), 0, Chance.Range(0f, 12)), size: 1, "zombie");
        giant.StopTweens();
        (giant.Position, giant.Scale) = (lamp + new Vector3(rim + 6, 0, 14), new Vector3(2.4f));
    }

    /// <summary>One of the dead who only has to be seen.</summary>
    SceneObject Onlooker(int kind, Vector3 place, float size, string pose)
    {
        var someone = new SceneObject("onlooker", Object) { WorldPosition = place, Angles = new Vector3(0, 75, 0), Scale = new Vector3(size) };
        someone.Add(new Figure { look = "p." + kind, pose = pose, phase = Chance.Range(0f, 6), pace = .4f });
        return someone;
    }

    IEnumerable<Wait> KeepOneLamp()
    {
        eye.Cut(TheLamp);
        eye.Glide(TheLamp with { View = 23, UprightView = 54 }, 15);
        mask.FadeTo(0, 1.5f);
        yield return Seconds(1.2f);
        foreach (var line in (string[])["dusk_2", "dusk_3", "dusk_4"])
        {
            Say(line);
            yield return Seconds(3.7f);
        }
        mask.FadeTo(1, 1);
        yield return Seconds(1.1f);
    }

    /// <summary>A star that hangs over the road for a while. Its light fades in a few steps, each of which is a new picture of the town.</summary>
    void Flare(float from)
    {
        flare.Active = true;
        flare.StopTweens();
        flare.WorldPosition = new Vector3(from, Altitude.Field + 17, 6);
        flare.MoveToWorld(flare.WorldPosition - new Vector3(4, 9, 0), Burns);
        MyTool.SetAudio("gun16");
        burning?.Stop();
        burning = Run(BurnOut());
    }

    IEnumerable<Wait> BurnOut()
    {
        sky.light = new Colour(1, .86f, .66f);
        foreach (var light in (float[])[4.5f, 3.8f, 3, 2.2f, 1.5f])
        {
            sky.intensity = light;
            yield return Seconds(Burns / 5);
        }
        (flare.Active, sky.light, sky.intensity) = (false, Colour.White, 1);
    }

    void Say(string key)
    {
        words.text = Text(key);
        words.Object.StopTweens();
        words.FadeTo(1, .3f);
        words.FadeTo(0, .5f).After(3);
    }
}
