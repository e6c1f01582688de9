namespace Lamplight.Game.Buildings;

/// <summary>
/// What blows have done to a hall: laid over any room that it stands in, so that no room has to be drawn broken. Its lamps
/// suffer with it.
/// </summary>
public sealed class RoomDamage : Script
{
    public const int Whole = 0, Down = 4;

    static readonly string[] Wounds = ["", "damage.1", "damage.2", "damage.3", "damage.down"];
    /// <summary>What is left of the light at each stage, how often it fails, and how much is burnt.</summary>
    static readonly float[] Light = [1, .95f, .72f, .5f, .05f], Failing = [0, .4f, 1.2f, 2.5f, 0], Burns = [0, 0, .12f, .3f, .45f];

    public Model wounds = null!, crew = null!;
    public Lamp alarm = null!;
    public Sound sound = null!;

    /// <summary>From <see cref="Whole"/> through three stages to <see cref="Down"/>.</summary>
    public int stage;
    /// <summary>A crew has put up its scaffold and brought light of its own.</summary>
    public bool inRepair;

    int shown = Whole;
    float failsUntil;

    protected override void LateUpdate()
    {
        if (shown != stage) Show();
        crew.Object.Active = inRepair && stage > Whole;
        if (stage == Whole) return;
        if (Chance.Roll(Failing[stage] * Delta)) failsUntil = Now + Chance.Range(.05f, .16f);
        var power = inRepair ? .9f : Light[stage] * (Now < failsUntil ? .3f : 1);
        foreach (var model in Halls()) (model.damage, model.power) = (Burns[stage], power);
        alarm.power = stage == Down && !inRepair ? 2.2f + 1.4f * MathF.Sin(Now * 2.6f) : 0;
    }

    void Show()
    {
        shown = stage;
        (wounds.use, wounds.Object.Active) = (Wounds[stage], stage > Whole);
        if (stage > Whole) sound.Play();
        else Heal();
    }

    void Heal()
    {
        sound.Stop();
        alarm.power = 0;
        foreach (var model in Halls()) (model.damage, model.power) = (0, 1);
    }

    IEnumerable<Model> Halls() => Object.GetAbove<Building>()?.buildingModelG.SelectMany(piece => piece.All<Model>()) ?? [];
}
