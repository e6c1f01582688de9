namespace Lamplight.Game.Tribes;

/// <summary>What the bunker and a tribe have signed.</summary>
public sealed partial class AgreementData
{
    public int tribeId;
    public int type = 1; // 1 friendly, -1 humiliating, 2 about an area, 3 about goods
    public int rate; // percent on the tribe's prices
    public int limtTribeId;
    public string dateStr = SavedText.Date(Stage.Current.Clock.Calendar);
    public bool isActive = true;
    public int areaId = -1;
    public int timeRange = 1200; // seconds
    public int curTimeV;
    public int coinNum; // the fee
}
