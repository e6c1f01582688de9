namespace Lamplight.Game.World;

/// <summary>An outpost of a tribe, with a store of its own.</summary>
public sealed class TribeStrongpointData : TribeStores
{
    public int belong = -1;
    /// <summary>How far round it they dig.</summary>
    public int range = 30;
    public Vector3 pos;

    public TribeStrongpointData() { }

    /// <param name="speciality">What they make here.</param>
    public TribeStrongpointData(int belong, Vector3 pos, int speciality)
    {
        (this.belong, this.pos) = (belong, pos);
        if (speciality > 0) AddSpecial(speciality);
    }
}
