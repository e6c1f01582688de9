namespace Lamplight.Game.Combat;

/// <summary>Digs itself in where it lands and waits for somebody to step on it. After the battle it goes off by itself.</summary>
public sealed class Mine : ShotPart
{
    const float Arms = 0.5f, Looks = 5, Plate = 0.9f;

    public SceneObject? flyObj, touchGroundObj; // its looks in the air and in the ground

    float landedAt;
    bool hasLanded;
    Every step = new(0.1f);

    /// <summary>Whoever touches it now sets it off.</summary>
    public bool IsActive => hasLanded && Now - landedAt > Arms;

    public override void Arm() => Show(landed: false);

    void Show(bool landed)
    {
        (hasLanded, landedAt) = (landed, Now);
        flyObj?.Active = !landed;
        touchGroundObj?.Active = landed;
    }

    public override bool Fly()
    {
        if (hasLanded && Now - landedAt > Looks)
        {
            landedAt = Now - Arms;
            if (HomeBattle.InstanceOrNull?.InBattle() != true) Shot.DoBomb();
        }
        else if (IsActive && Shot.belongPlayer && step.Due() && IsSteppedOn()) Shot.DoBomb();
        return hasLanded;
    }

    /// <summary>Also by those who stood there before it was armed.</summary>
    bool IsSteppedOn()
    {
        var isFelt = false;
        Horde.Here.EachNear(Position, Plate, _ => isFelt = true);
        return isFelt;
    }

    public override bool Touch(SceneObject thing)
    {
        if (Bullet.IsSolid(thing)) Land();
        else if (IsActive && thing.Layer == (Shot.belongPlayer ? Layers.monLayer : Layers.actorLayer)) Shot.DoBomb();
        return true;
    }

    void Land()
    {
        if (hasLanded) return;
        Rest(Floor);
        Show(landed: true);
    }

    public override void SetOff() => Land();

    /// <summary>Customers who stand too near learn that a mine knows no friends.</summary>
    public override bool Burst()
    {
        if (Shot.belongPlayer)
            foreach (Client client in Reach.Ball<Client>(Stage, Position, Shot.range, Reach.People))
            {
                if (client.actionState != ActionState.goWaitForEvent)
                {
                    client.HP = 0;
                    client.OnAttAckedAndFly(Position);
                }
                client.ShowMood(Mood.shocked);
            }
        return false;
    }
}
