using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

/// <summary>Sent by a tribe: walks over the field as a friend, fights whoever stands in the way, and goes home on the other side.</summary>
public sealed class Soldier_help : Soldier
{
    const float Field = 45, Gone = 48, Exit = 50;

    public float attackPosX; // how far the group has come
    public float battleTime = 30;

    bool hasBegun;

    /// <summary>Nobody puts them to bed here.</summary>
    public override void UpdateFunction()
    {
        if (actionState == fight) Fight();
        else if (actionState == leave && Position.X > Gone) DoDestroy();
    }

    public override void DoAttack()
    {
        if (!hasBegun)
        {
            hasBegun = true;
            Run(March());
        }
        base.DoAttack();
    }

    /// <summary>The post moves on across the field; whoever has fought long enough follows it to the end.</summary>
    IEnumerable<Wait> March()
    {
        var step = Chance.Range(0.5f, 1);
        for (float fought = 0; fought <= battleTime; fought += step)
        {
            attackPosX = fought / battleTime * Field;
            attackIdlePos = attackPos = new Vector3(attackPosX, 30.5f, Chance.Range(4f, 5));
            yield return Seconds(step);
        }
        StopFighting();
        TransState(leave);
    }

    protected override void OnLeave()
    {
        SetMaxSpeed(6);
        SetTarget(new Vector3(Exit, 30.5f, 5));
    }
}
