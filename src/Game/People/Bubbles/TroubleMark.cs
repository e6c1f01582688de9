namespace Lamplight.Game.People;

/// <summary>Shows in the overview where something goes wrong, and leads there. From nearby one sees the trouble itself.</summary>
public sealed class TroubleMark : Bubble
{
    const float NearbyFrom = -100; // so far away people can hardly be told apart

    /// <summary>What is wrong there: a thief, a broken room.</summary>
    public SceneObject? trouble;
    public Sprite icon = null!, pulse = null!;

    public override Vector2 Room => Widget.size;
    /// <summary>One storey higher it would accuse the neighbours.</summary>
    public override bool GivesWay => false;
    public override Vector3? Anchor => trouble.Exists() && IsFar ? trouble.WorldPosition + new Vector3(0, 2.6f, 0) : null;

    /// <summary>As large from afar as any other button.</summary>
    public override float Scale => 1 / (CamContrallor.InstanceOrNull?.GetUIUnitScaleRateByCamZ() ?? 1);

    static bool IsFar => CamContrallor.InstanceOrNull is not { } view || view.Object.Position.Z < NearbyFrom;

    /// <param name="sign">The picture of it: thief, robbing, roomBroken, steamBurst, wasteGas, sick, protest.</param>
    public void Show(SceneObject trouble, string sign)
    {
        (this.trouble, icon.sprite) = (trouble, sign);
        Widget.Click = () => CamContrallor.Instance.SliderToPos(trouble.WorldPosition, true);
    }

    protected override void Update()
    {
        if (!trouble.Exists()) DoDestry();
        var part = Clock.RealNow % 1.4f / 1.4f;
        pulse.Object.Scale = new Vector3(1 + .5f * part);
        pulse.alpha = 1 - part;
    }
}
