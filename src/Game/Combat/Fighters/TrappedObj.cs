using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

/// <summary>A trap on the ground. Who runs into it stays there and beats at it until it breaks.</summary>
public sealed class TrappedObj : Script, ITouched
{
    const float LiesFor = 30;

    public float HP = 1000;

    float laidAt;

    protected override void Start() => laidAt = Now;

    /// <summary>After a battle somebody clears it away.</summary>
    protected override void Update()
    {
        if (Now - laidAt > LiesFor && !HomeBattle.IsOn) DoDestroy();
    }

    void ITouched.TouchBegins(Collider other)
    {
        if (other.Object.GetAbove<Monster>() is { IsAlive: true, actionState: fight, motionType: 0 } monster) monster.SetTrapped(this);
    }

    public void OnHurt(float hurtV)
    {
        HP -= hurtV;
        EffectPool.Here.Play(VFX.fx_hited, Position + 0.4f * Vector3.UnitY);
        if (HP <= 0) DoDestroy();
    }

    void DoDestroy()
    {
        MyTool.SetVFX(null, VFX.fx_destroyBuilding, Position);
        Object.Destroy();
    }
}
