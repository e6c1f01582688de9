namespace Lamplight.Game.Bunker;

/// <summary>Something that trembles where it stands, such as a capsule in the air.</summary>
public sealed class Jiushencang : Script
{
    public float noiseR = 1; // how much; 0 holds still

    protected override void Update()
    {
        var reach = noiseR * Delta;
        Object.Position = new Vector3(-0.3f * reach * Chance.Range(-1f, 1), reach * Chance.Range(-1f, 1), 0);
    }
}
