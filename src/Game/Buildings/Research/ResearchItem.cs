namespace Lamplight.Game.Buildings;

/// <summary>An exhibit of the research centre that hovers and turns.</summary>
public sealed class ResearchItem : Script
{
    public bool needRot = true;
    public float moveRange = 2; // hundredths
    public float speed; // degrees in a second; 0 draws one
    public Vector3 oripos;

    protected override void Awake()
    {
        if (speed == 0) speed = Chance.Range(-50f, 50);
        oripos = Object.Position;
    }

    protected override void Update()
    {
        if (needRot) Object.Rotation *= Turn.FromAngles(new Vector3(0, speed * Delta, 0));
        Object.Position = oripos + Vector3.UnitY * MathF.Sin(Now * 0.5f + speed * 10) * moveRange * 0.01f;
    }
}
