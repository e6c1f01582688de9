namespace Lamplight.Game.World;

/// <summary>What lies in one square of the map.</summary>
public sealed class WorldGridData
{
    public const int Ground = 0, Wall = 10, Deposit = 20;

    /// <summary>Tens tell the kind, the rest how it looks.</summary>
    public int type;
    public int rowIndex, lineIndex;
    /// <summary>How rich a deposit is: 0 to 2.</summary>
    public int level;
    public int matId = -1;
    /// <summary>What it gives in a day to whoever digs there with thirty people.</summary>
    public int preDayOutput = 20;
    /// <summary>What is left of it, and what there was at first.</summary>
    public float lastV, totalV = 2000;

    /// <summary>Crystals that come up besides it in a day.</summary>
    public int enengyOutput;
    /// <summary>Something rare that lies hidden there, below 1 nothing; and the chance to come across it in a day of digging.</summary>
    public int specialObjId;
    public float specailObjRate;

    public WorldGridData() { }

    public WorldGridData(int type, int rowIndex, int lineIndex) => (this.type, this.rowIndex, this.lineIndex) = (type, rowIndex, lineIndex);

    /// <summary>The kind without its looks: <see cref="Ground"/>, <see cref="Wall"/> or <see cref="Deposit"/>.</summary>
    public int Kind => type / 10 * 10;

    /// <summary>Somebody can still dig here.</summary>
    public bool HasMaterial => Kind == Deposit && matId > 0 && lastV > 0;

    public bool HidesSomething => specialObjId > 0 && specailObjRate > 0;
}
