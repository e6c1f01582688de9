using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

/// <summary>Runs out before the others, lays his trap, and waits beside it with a club.</summary>
public sealed class Soldier_TrappedObj : Soldier
{
    const string OnHisBack = "held.trap";

    public TrappedObj? trappedObj; // on the ground
    protected override bool CarriesShield => false; // his defence lies on the ground

    public override float Line => 6.5f;

    public bool hasSetTrapped, inSetTrapped;

    public override void Init()
    {
        base.Init();
        CarryTrap(!hasSetTrapped);
    }

    void CarryTrap(bool carries) => Hold(carries ? OnHisBack : "", onBack: true);

    protected override void Fight()
    {
        if (!inSetTrapped) base.Fight();
    }

    public override void DoAttack()
    {
        if (hasSetTrapped) base.DoAttack();
        else if (!inSetTrapped && data.curHp > 0 && actionState == fight) Run(SetTrappedObj());
    }

    IEnumerable<Wait> SetTrappedObj()
    {
        inSetTrapped = true;
        SetMaxSpeed(8);
        try
        {
            yield return ToEnd(RunOutAndLay());
        }
        finally // an order may call him away in the middle of it
        {
            inSetTrapped = false;
            SetMaxSpeed(4);
        }
    }

    IEnumerable<Wait> RunOutAndLay()
    {
        var spot = new Vector3(attackIdlePos.X + Chance.Range(3f, 7), 30.5f, Math.Clamp(attackIdlePos.Z, 2, 5));
        SetTarget(spot);
        for (var began = Now; MathF.Abs(Position.X - spot.X) > 0.5f && Now - began < 8;) yield return NextFrame;
        StandStill();
        mAnimator?.Play("lay");
        yield return Seconds(0.8f);
        Drop(Position + 0.8f * Vector3.UnitX);
        (hasSetTrapped, inSetTrapped) = (true, false);
        SetTarget(attackIdlePos);
        yield return Seconds(1.5f);
    }

    void Drop(Vector3 place)
    {
        CarryTrap(false);
        trappedObj = Stage.Resources.Make("Prefabs/Shot/trap")?.Get<TrappedObj>();
        trappedObj?.Position = place with { Y = Surface + 0.1f };
        trappedObj?.HP = data.defence;
    }

    /// <summary>Called away in the middle of it, he begins anew; at home there is another trap.</summary>
    public override void TransState(ActionState state, bool force = false)
    {
        base.TransState(state, force);
        if (actionState is fight or dizzy or death) return;
        inSetTrapped = false;
        if (!hasSetTrapped || HomeBattle.IsOn) return;
        hasSetTrapped = false;
        CarryTrap(true);
    }
}
