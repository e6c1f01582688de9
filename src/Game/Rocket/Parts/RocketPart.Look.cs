namespace Lamplight.Game.Rocket;

// What one sees of it: a torn hull between boulders, then a room with its plates off, and a closed ship for the flight.
public partial class RocketPart
{
    /// <summary>A room that nobody has mended still has one lamp.</summary>
    const float LeastLight = .4f;

    const float UnwrapSeconds = 1.6f;

    protected bool isShut; // its plates are on again

    /// <summary>Plates, furniture, components and lights as they are now.</summary>
    public virtual void InitLights()
    {
        var (isOpen, light) = (preIsActive && !isShut, LeastLight + (1 - LeastLight) * FinishComponetNum() / Slots);
        Show("buried", !preIsActive);
        Show("shut", !preIsActive || isShut);
        Show("torn", !preIsActive);
        Show("mended", isShut);
        Show("hull", isOpen || ID == EscapePod && preIsActive);
        foreach (var piece in (string[])["landing", "sign"]) Show(piece, isOpen);
        Show("crew", isOpen && IsWhole);
        Object.Find("hull")?.Get<Model>()?.power = ID == EscapePod ? 1 : light;
        Object.Find("sign")?.Get<Text3D>()?.text = GUItool.NameOf(ID);
        for (var slot = 0; slot < Slots; slot++)
        {
            var isFitted = GetPartItemCurNum(slot) > 0;
            Show($"slot{slot}", isOpen && isFitted);
            Show($"light{slot}", isOpen);
            Object.Find($"light{slot}")?.Get<Billboard>()?.colour = isFitted ? Tones.Good : Tones.Closed;
        }
    }

    protected void Show(string piece, bool isShown) => Object.Find(piece)?.Active = isShown;

    /// <summary>The plates come off in a cloud of old dust.</summary>
    void Unwrap()
    {
        InitLights();
        MyTool.SetVFX(null, "fx_shaftDust", Position + new Vector3(0, 3, -2), interval: 5);
        MyTool.HearAt("boulderShifts", Position);
        foreach (var piece in (string[])["shut", "torn"])
        {
            if (Object.Find(piece)?.Get<Model>() is not { } plates) continue;
            plates.Object.Active = true;
            this.Count(1, 0, UnwrapSeconds, left => plates.opacity = left).Then(() => (plates.Object.Active, plates.opacity) = (false, 1));
        }
    }

    /// <summary>The plates are on, patches over all holes: ready to fly.</summary>
    public void Close()
    {
        isShut = true;
        InitLights();
        if (Object.Find("shut")?.Get<Model>() is { } plates) (plates.tint, plates.power) = (Colour.White, 1);
    }
}
