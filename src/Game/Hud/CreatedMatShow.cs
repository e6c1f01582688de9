namespace Lamplight.Game.Hud;

/// <summary>What was gained or lost: icon and number that rise over a room, or over a part of the display, and fade.</summary>
public sealed class CreatedMatShow : Script
{
    public Sprite matIcon = null!;
    public Label addedNum = null!;
    public float speed = 3, lifeTime = 3;

    // Set one of them before the first number is shown.
    public SceneObject? uiUnitT;
    public Building? building;

    /// <summary>Over a room that is seen from afar, numbers are small, too.</summary>
    float Nearness => building.Exists() && CamContrallor.InstanceOrNull is { } camera ? MathF.Min(1, camera.GetUIUnitScaleRateByCamZ()) : 1;

    Widget self = null!;
    float bothTime, offsetv;

    float Age => Now - bothTime;

    public void FlashData(int matId, int num)
    {
        self = Get<Widget>()!;
        (bothTime, self.alpha) = (Now, 0);
        matIcon.sprite = matId.ToString();
        addedNum.text = num >= 0 ? $"+{num}" : $"{num}";
        if (building.Exists()) RiseOver(building);
        else if (uiUnitT.Exists()) Object.SetParent(uiUnitT, keepPlace: false);
        Object.Destroy(after: lifeTime);
    }

    /// <summary>Several at once don't cover each other.</summary>
    void RiseOver(Building room)
    {
        speed = 1;
        var aside = Chance.InSphere();
        var oriPos = room.Position + new Vector3(2 * aside.X, MathF.Abs(aside.Y), 0);
        var follow = Object.GetOrAdd<FollowWorld>();
        follow.Point = () => oriPos + offsetv * Vector3.UnitY;
    }

    protected override void Update()
    {
        if (self == null) return;
        if (Age < 0.5f) self.alpha = 2 * Age;
        else if (Age > 1) self.alpha = Math.Clamp(2 - Age, 0, 1);
        offsetv += speed * Delta;
        Object.Scale = new Vector3((1 + 0.1f * Age) * Nearness);
        if (!building.Exists()) self.At = new Vector2(0, 100 + offsetv);
    }
}
