/*
 * Flash sets up one run: it picks the lamp, tints its beams at random and draws an end time five
 * to six seconds ahead. Update then blinks or swings that lamp at each tick of step until the time
 * is past, and puts both lamps out. curLight is null until the first Flash, so Update does nothing
 * while show is false.
 */
namespace Lamplight.Game.Bunker;

/// <summary>One searchlight of the light show: it blinks, swings or does both for a few seconds.</summary>
public sealed class LightShowUnit : Script
{
    const float MostAngle = 60;

    public SceneObject lightA = null!, lightB = null!;
    public int showState; // 1 blinks, 2 swings, 3 does both, 0 and 4 stand still
    public bool show;

    SceneObject? curLight;
    float oriAngle, refShowTime;
    Every step = new(0.1f);

    protected override void Start()
    {
        // A Flash that came before Start has set show, and its lamps stay lit.
        if (!show) SwitchOff();
    }

    public void Flash(int lightShowType)
    {
        show = true;
        oriAngle = Chance.Range(-MostAngle, MostAngle);
        refShowTime = Now + Chance.Range(5f, 6);
        showState = lightShowType + Chance.Range(0, 1);
        (lightA.Active, lightB.Active) = (lightShowType < 3, lightShowType > 1);
        curLight = lightShowType <= 2 ? lightA : lightB;
        foreach (var beam in curLight.All<Effect>()) beam.tint = new Colour(Chance.Value, 0.6f, Chance.Value, 0.5f);
        // The last run may have ended on a blink that left the scale at 0.
        curLight.Scale = Vector3.One;
        Swing();
    }

    protected override void Update()
    {
        if (!show) return;
        if (Now > refShowTime)
        {
            show = false;
            SwitchOff();
        }
        else if (step.Due())
        {
            if (showState is 1 or 3) curLight!.Scale = new Vector3(Chance.Roll(0.5f) ? 1 : 0);
            if (showState is 2 or 3) Swing();
        }
    }

    void Swing() => curLight!.Angles = new Vector3(0, 0, MostAngle * MathF.Sin((Now - refShowTime + oriAngle) * 6));

    void SwitchOff() => lightA.Active = lightB.Active = false;
}
