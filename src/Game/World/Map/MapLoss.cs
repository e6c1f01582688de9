namespace Lamplight.Game.World;

/// <summary>How many have just fallen in a fight on the map: the number leaps up from the crowd and is gone.</summary>
public sealed class MapLoss : Script
{
    const float Rises = 8, Lasts = 1.1f;

    public Text3D num = null!;

    /// <param name="side">Left of the fight, -1, or right of it, 1.</param>
    public static void Show(Vector3 fight, int fallen, int side)
    {
        if (fallen <= 0 || GameInfo.Instance.InHome) return;
        var loss = Stage.Current.Resources.Make("Prefabs/World/Loss", WorldScenceManager.Instance.Object)!.Get<MapLoss>()!;
        loss.Object.WorldPosition = fight;
        loss.num.text = $"-{fallen}";
        loss.num.colour = side < 0 ? Tones.Bad : Colour.White;
        var number = loss.num.Object;
        number.Position = new Vector3(side * number.Position.X, number.Position.Y, number.Position.Z);
        number.MoveTo(number.Position + new Vector3(0, Rises, 0), Lasts).Ease(Ease.OutQuad);
        number.Scale = new Vector3(.3f);
        number.ScaleTo(1, .25f).Ease(Ease.OutBack);
        loss.Object.Destroy(after: Lasts);
    }
}
