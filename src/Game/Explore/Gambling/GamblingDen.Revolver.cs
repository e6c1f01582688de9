namespace Lamplight.Game.Explore;

// The revolver: seen along its drum while it is loaded, spun on the felt, and held.
public sealed partial class GamblingDen
{
    const float ChamberRadius = .189f, ChamberDepth = -.275f;
    const float ClosedPower = .55f, AimedPower = .8f;
    static readonly Vector3 InHand = new(.211f, -.025f, -.345f);
    static readonly Vector3 Open60 = new(-60, 0, 0), HeldByPlayer = new(0, 3.15f, -5.6f), HeldByDealer = new(0, 2.5f, .6f);

    public SceneObject loading = null!, drum = null!, grip = null!, tableGun = null!, heldGun = null!;
    public Model fingers = null!, hand = null!;

    readonly SceneObject?[] rounds = new SceneObject?[Revolver.Chambers];

    public void BringOutRevolver()
    {
        (room.power, swings) = (ClosedPower, 3);
        foreach (var colleague in colleagues) colleague.Play("cheer");
    }

    public IEnumerable<Wait> TakeUp()
    {
        loading.Active = true;
        fingers.Object.Active = false;
        (loading.Scale, grip.Angles) = (new Vector3(.3f), default);
        loading.ScaleTo(1.5f, .6f).Ease(Ease.OutBack);
        yield return ToEnd(SpinDrum(.7f));
        grip.TurnTo(Open60, .4f);
        OfferRound();
    }

    /// <summary>A round slides into its chamber, or out again.</summary>
    public void ShowRound(int chamber, bool isIn)
    {
        rounds[chamber]?.Destroy();
        rounds[chamber] = null;
        if (isIn) Insert(chamber);
        OfferRound();
    }

    static Vector3 PlaceOf(int chamber)
    {
        var (sin, cos) = MathF.SinCos(chamber * MathF.Tau / Revolver.Chambers);
        return new Vector3(sin, cos, 0) * ChamberRadius + new Vector3(0, 0, ChamberDepth);
    }

    public Vector3 ChamberAt(int chamber) => drum.ToWorld(PlaceOf(chamber));

    void Insert(int chamber)
    {
        var place = PlaceOf(chamber);
        var round = new SceneObject("round", drum) { Position = place - new Vector3(0, 0, .8f) };
        round.Add(new Model { use = "revolver.round" });
        round.MoveTo(place, .15f);
        rounds[chamber] = round;
    }

    /// <summary>The next round is held before an empty chamber, as long as there is one to spare.</summary>
    void OfferRound()
    {
        fingers.Object.Active = rounds.Count(round => round != null) < Revolver.MostRounds;
        var next = Enumerable.Range(1, Revolver.Chambers).Select(place => place % Revolver.Chambers).First(chamber => rounds[chamber] == null);
        var side = next > Revolver.Chambers / 2 ? -1 : 1;
        fingers.Object.Position = PlaceOf(next) + InHand with { X = side * InHand.X };
        fingers.Object.Angles = new Vector3(-8, -36 * side, 0);
    }

    /// <summary>Nobody can follow it; at the end every chamber stands where it stood.</summary>
    public IEnumerable<Wait> SpinDrum(float seconds)
    {
        MyTool.SetAudio(Audio.gunCircle);
        for (var since = Now; Now - since < seconds;)
        {
            drum.Angles = new Vector3(0, 0, -2000 * (Now - since));
            yield return NextFrame;
        }
        drum.Angles = default;
    }

    public IEnumerable<Wait> CloseDrum()
    {
        fingers.Object.Active = false;
        MyTool.SetAudio(Audio.reloadGun);
        grip.TurnTo(Vector3.Zero, .2f);
        yield return Seconds(.3f);
        yield return ToEnd(SpinDrum(1));
        yield return Seconds(.4f);
        loading.Active = false;
    }

    /// <summary>A closer look at the drum, for whoever has paid to spin it again.</summary>
    public IEnumerable<Wait> SpinAgain()
    {
        (loading.Active, fingers.Object.Active) = (true, false);
        yield return ToEnd(SpinDrum(1));
        yield return Seconds(.5f);
        loading.Active = false;
    }

    /// <summary>It spins on the felt and points at whoever begins.</summary>
    public IEnumerable<Wait> TurnAroundGun(float seconds, bool toPlayer)
    {
        tableGun.Active = true;
        tableGun.Position = new Vector3(-4, 2.4f, 1);
        tableGun.MoveTo(new Vector3(0, 1.42f, -.1f), .5f).Ease(Ease.OutQuad);
        yield return Seconds(.7f);
        MyTool.SetAudio(Audio.gunCircle);
        var (way, rest) = (Chance.Roll(.5f) ? 1 : -1, (toPlayer ? 180 : 0) + Chance.Range(-40f, 40f));
        for (var since = Now; Now - since < seconds;)
        {
            var left = MathF.Pow(2, -10 * (Now - since) / seconds);
            tableGun.Angles = new Vector3(0, rest + way * 3600 * left, 0);
            yield return NextFrame;
        }
        yield return Seconds(.6f);
        tableGun.Active = false;
    }

    /// <summary>It points at the other one, in a hand that isn't quite steady.</summary>
    public void Aim(bool byPlayer)
    {
        (room.power, swings) = (AimedPower, 7);
        // Only one of the colleagues stays, and people with saucepans on their heads.
        crowd.Active = board.Active = true;
        foreach (var colleague in colleagues.SkipLast(1)) colleague.Object.Active = false;
        heldGun.Active = true;
        hand.Object.Active = byPlayer;
        heldGun.Position = byPlayer ? HeldByPlayer : HeldByDealer;
        heldGun.Angles = new Vector3(0, byPlayer ? 0 : 180, 0);
        dealer.look = sitting == 0 && byPlayer ? "p.NPC1.tray" : LookOf(sitting);
        dealer.Play(byPlayer ? "cower" : "aim");
    }

    public void PutDownGun() => heldGun.Active = false;

    /// <summary>The hammer has fallen. Of a hit nothing is seen but a dark lamp and a napkin.</summary>
    public void Fire(bool isHit, bool byPlayer)
    {
        heldGun.ShakePlace(.3f, new Vector3(.1f, .25f, 0));
        if (!isHit) return;
        (swings, room.power) = (13, .9f);
        PutDownGun();
        if (!byPlayer) return;
        dealer.Object.Active = false;
        napkin.Object.Active = true;
    }
}
