namespace Lamplight.Game.Flow;

/// <summary>What the diary writes when a counter of the week has reached a number.</summary>
public sealed class defLogData
{
    public int ID;
    public string typeStr = "";
    public mLogType type;
    public string GCStar = "", GCEnd = ""; // opening and closing sentence
    public int defNum;
    public int accumulated;
    public string subGCA = "", subGCB = ""; // between them

    public defLogData() { }

    public defLogData(defLogData source) => Records.Copy(source, this);

    public void Init() => type = Enum.Parse<mLogType>(typeStr);
}
