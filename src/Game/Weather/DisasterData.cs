namespace Lamplight.Game.Weather;

/// <summary>Bad weather over the bunker or over a place of the world, announced or under way.</summary>
public sealed partial class DisasterData
{
    public Disaster disaster;
    public int delayTime; // seconds until it begins; -1 under way
    public int defCycle = 1500; // seconds it lasts
    public int curCycle;
    public Vector3 curPos;
    public List<int> effectMatList = []; // what it makes scarce
    public List<int> effectGoodsList = [];
    public DateTime date;
    public string dateStr = "";

    public DisasterData() { }

    public DisasterData(Disaster disaster, int defCycle, int delayTime)
    {
        (this.disaster, this.defCycle, this.delayTime) = (disaster, defCycle, delayTime);
        date = Stage.Current.Clock.Calendar;
        dateStr = SavedText.Date(date);
    }

    public DisasterData(DisasterData source)
    {
        Records.Copy(source, this);
        effectMatList = [.. source.effectMatList];
        effectGoodsList = [.. source.effectGoodsList];
    }
}
