namespace Lamplight.Game.Screens;

/// <summary>The sign over rock that could be dug: a tap asks what digging costs.</summary>
public sealed class CaveMood : Script
{
    static readonly Vector3 Above = new(0, 2.6f, 0);

    public Cave? cave;
    public Frame plate = null!;

    /// <summary>Mines and power caves have a colour of their own.</summary>
    public void ShowMood()
    {
        var kind = cave!.index % 10;
        plate.colour = kind is 7 or 8 ? Colour.Parse("D9A8E8") : kind == 9 ? Colour.Parse("FFE08A") : Colour.White;
        var follow = Object.GetOrAdd<FollowWorld>();
        (follow.target, follow.offset) = (cave.Object, Above);
        follow.Scale = () => CamContrallor.InstanceOrNull?.GetUIUnitScaleRateByCamZ() ?? 1;
        plate.Click = OnClick;
    }

    protected override void Update()
    {
        if (!cave.Exists() || cave.building.Exists()) Object.Destroy();
    }

    public void OnClick()
    {
        if (cave is { isActive: false } && !cave.building.Exists()) BuildingChoiceWin.InstanceOrNull?.FlashData(cave);
    }
}
