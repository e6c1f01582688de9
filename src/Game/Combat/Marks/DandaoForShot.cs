namespace Lamplight.Game.Combat;

/// <summary>The streak of a bullet that has already arrived: it runs from the muzzle to where the bullet ended.</summary>
public sealed class DandaoForShot : Script
{
    public Line render = null!;
    public float tailLength = 5;
    public Vector3 targetPos;

    float length;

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
        render.points = [Ahead(head - tailLength), Ahead(head)];

        Vector3 Ahead(float way) => new(0, 0, Math.Clamp(way, 0, length));
    }

    public void OnDel()
    {
        MyTool.SetVFX(null, VFX.fx_bulletHit, targetPos - Object.Forward * .3f);
        Object.Destroy();
    }
}
