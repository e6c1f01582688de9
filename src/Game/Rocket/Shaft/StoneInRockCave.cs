namespace Lamplight.Game.Rocket;

/// <summary>One boulder of the shaft. What shines in it is what its pieces are worth.</summary>
public sealed class StoneInRockCave : Script, ITapped
{
    const int Gravel = 20, Pieces = 10;
    const float PiecesLie = 60, ChipsLie = 6; // seconds

    const int Quartz = 18;

    /// <summary>What each look holds: plain rock nothing, the others copper, iron and crystals.</summary>
    static readonly int[] Contents = [0, Ids.mineB, Ids.mineA, Quartz];

    public int typeIndex; // its look

    /// <summary>The crew's errand that is meant for this boulder.</summary>
    public BoulderJob? job;

    Routine? rolling;
    List<Vector3> wayDown = [];
    Quaternion turnInScene;

    public int outputMatId => Contents[typeIndex];

    /// <summary>Nobody has broken it yet.</summary>
    public bool IsThere => Object.Active;

    /// <summary>Where it lies, or will lie once it has stopped rolling.</summary>
    public Vector3 Place { get; private set; }

    /// <summary>Degrees by which it has turned on its way down.</summary>
    public float Turned { get; private set; }

    protected override void Awake() => (Place, turnInScene) = (Position, Object.Rotation);

    /// <summary>Some spot at its front, where one can stand or strike.</summary>
    public Vector3 GetRandomPos() => Position + new Vector3(Chance.Range(-1.6f, 1.6f), Chance.Range(-1.2f, 1.2f), Shaft.BeforeRock);

    /// <summary>Where a worker stands who breaks it: at one side, at the other, or on top.</summary>
    public Vector3 GetFooting(int worker) =>
        Position + Footings[worker % Footings.Length] + new Vector3(Chance.Range(-.3f, .3f), Chance.Range(-.1f, .2f), Shaft.BeforeRock);

    static readonly Vector3[] Footings = [new(-2, -1.2f, 0), new(2, -1.2f, 0), new(.3f, 1.2f, .6f)];

    public void OnTapped()
    {
        if (CamContrallor.InstanceOrNull is { isZoomIn: true } camera) camera.SliderToPos(Position, true);
        else if (RocketManager.Instance.IsAboutToBurst(this)) Notices.ShowLine(Text("爆破火箭出口"));
        else if (job.Exists()) Notices.ShowLine(Text("石块已经召唤了采石队！"));
        else CallStoneWorkerWin.InstanceOrNull?.FlashData(this);
    }

    /// <summary>Puts it where it lay when the game was saved.</summary>
    internal void PutBack(Vector3 place, float turned)
    {
        Place = Position = place;
        TurnTo(turned);
    }

    void TurnTo(float degrees)
    {
        Turned = degrees;
        Object.Rotation = Turn.FromAngles(new Vector3(0, 0, degrees)) * turnInScene;
    }

    /// <summary>Rolls down this way. It counts as lying at the end from now on, so that nothing else comes to lie there.</summary>
    internal void Roll(List<Vector3> way, float after)
    {
        Place = way[^1];
        if (rolling is { IsRunning: true }) wayDown.AddRange(way);
        else
        {
            wayDown = way;
            rolling = Run(RollDown(after));
        }
    }

    IEnumerable<Wait> RollDown(float after)
    {
        const float gravity = 14, degreesForUnit = 38;
        yield return Seconds(after);
        MyTool.HearAt("boulderShifts", Position);
        var (speed, at) = (0f, 0f);
        while (at < wayDown.Count - 1)
        {
            speed += gravity * Delta;
            at = MathF.Min(wayDown.Count - 1, at + speed * Delta / Pile.Step);
            var place = Vector3.Lerp(wayDown[(int)at], wayDown[Math.Min((int)at + 1, wayDown.Count - 1)], at - (int)at);
            TurnTo(Turned + degreesForUnit * (Position.X - place.X));
            Position = place;
            yield return NextFrame;
        }
        MyTool.SetVFX(null, "fx_boulderLands", Place + new Vector3(0, -1.3f, Shaft.BeforeRock));
        MyTool.HearAt("stonefall", Place);
    }

    /// <summary>It bursts, and what was in it lies about for a while. With a charge its pieces are smaller and more.</summary>
    public void Burst(VFX dust, bool byCharge)
    {
        if (!IsThere) return;
        var front = Position + new Vector3(0, 0, Shaft.BeforeRock);
        MyTool.SetVFX(null, dust, front);
        MyTool.SetVFX(null, "fx_boulderBursts", front);
        if (byCharge) MyTool.SetVFX(null, VFX.fx_missileBomb, front);
        for (var piece = 0; piece < Gravel; piece++) DropGravel(PiecesLie);
        for (var piece = byCharge ? 2 * Pieces : Pieces; piece > 0; piece--) DropedOneMat(byCharge);
        RocketManager.Instance.stoneManager.OnDesotryStone(this);
    }

    /// <summary>A blow knocks off a chip, which is soon lost among the others.</summary>
    public void DorpedOnLittleStone() => DropGravel(ChipsLie);

    void DropGravel(float lies) => Drop(Ids.littleStoneId, lies)?.Object.Scale *= Chance.Range(.3f, 1);

    public void DropedOneMat(bool byCharge) => Drop(outputMatId, PiecesLie)?.mulNum = byCharge ? 10 : 5;

    MatAction? Drop(int material, float lies)
    {
        if (material == 0) return null;
        if (HomeFieldManager.Instance.GetMatObj(material, GetRandomPos()) is not { } piece) return null;
        piece.isDropedItem = true;
        piece.Get<Body>()?.Velocity = new Vector3(Chance.Range(-2f, 2), Chance.Range(0f, 10), 0);
        piece.DoDestroyDelay(lies);
        return piece;
    }
}
