/*
 * Shows goods by the picture of their number and can carry them to a customer: a hop first, then
 * steering frame by frame. A piece delivered this way is destroyed, not put back in the pool.
 */
namespace Lamplight.Game.Bunker;

/// <summary>Goods that lie or fly about.</summary>
public sealed class ItemAction : Pickup
{
    const float ToClientSpeed = 8, SpinToClient = 360, AtClient = 0.5f;

    public ItemData? data;

    protected override float AtHero => 0.2f;
    protected override float Patience => 0.2f;

    public void FlashData(ItemData data)
    {
        (this.data, id) = (data, data.ID);
        Object.GetBelow<Billboard>()?.picture = $"Item/{id}";
    }

    /// <summary>Hops up from the counter and into the customer's arms.</summary>
    public void FlyToClient(Client client) => Run(FlyTo(client));

    IEnumerable<Wait> FlyTo(Client client)
    {
        Position = Position with { Y = client.Position.Y + 1 };
        Rig.Velocity = 6 * Vector3.UnitY;
        yield return Seconds(Chance.Range(0.3f, 0.5f));
        SetSolid(false);
        Rig.Spin = new Vector3(0, 0, SpinToClient);
        // Begun 1 above the customer, the flight ends once it is nearer than 0.5, sinks to less
        // than 0.5 above them, or they are gone.
        while (client.Exists() && StepTo(client.Position, ToClientSpeed) >= AtClient && Position.Y >= client.Position.Y + 0.5f)
            yield return NextFrame;
        if (client.Exists()) client.StandStill();
        Object.Destroy();
    }
}
