namespace Lamplight.Game.Combat;

/// <summary>The streak of a bullet that has already arrived: it runs from the muzzle to where the bullet ended.</summary>
public sealed class DandaoForShot : Script
{
    public Line render = null!;
    public float tailLength = 5;
    public Vector3 targetPos;

    float length, flown, seconds;

    /// <summary>Lets it fly by itself; when it has arrived it hides, and can be used again.</summary>
    public void Fly(Vector3 from, Vector3 to, float speed)
    {
        Position = from;
        Object.LookAt(to);
        Object.Active = true;
        (flown, seconds) = (0, Vector3.Distance(from, to) / speed);
        Init(Vector3.Distance(from, to), to);
    }

    protected override void Update()
    {
        if (seconds <= 0) return;
        flown += Delta;
        if (flown < seconds) FlashPos(flown / seconds);
        else (seconds, Object.Active) = (0, false);
    }

    /// <summary>The object stands at the muzzle and looks at the end of the shot, so many units away.</summary>
    public void Init(float length, Vector3 targetPos)
    {
        (this.length, this.targetPos) = (length, targetPos);
        FlashPos(0);
    }

    /// <summary>Moves the streak along: 0 = it leaves the muzzle, 1 = it has gone.</summary>
    public void FlashPos(float rate)
    {
        var head = rate * (length + tailLength);
        render.points.Clear();
        render.points.Add(Ahead(head - tailLength));
        render.points.Add(Ahead(head));

        Vector3 Ahead(float way) => new(0, 0, Math.Clamp(way, 0, length));
    }

    public void OnDel()
    {
        EffectPool.Here.Play(VFX.fx_bulletHit, targetPos - Object.Forward * .3f);
        Object.Destroy();
    }
}
