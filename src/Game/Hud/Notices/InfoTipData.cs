namespace Lamplight.Game.Hud;

/// <summary>One notice for the player, and what it is about.</summary>
public sealed class InfoTipData
{
    public infoTipType type = infoTipType.info;
    public string infoContent = "";
    public string infoDitailContent = "";
    public int lastTime = -1; // seconds it stays; below 1 without a countdown
    public int battleDay = -1;
    public MissionData? mis;
    public Disaster disaster = Disaster.fine;
    public string topTip = ""; // the kind of an important notice
    public bool showLastTime = true;
    public bool isSpecail;
    public bool staysPut; // no other notice takes its place
    public object? about; // what it goes on with: the same visit, the same thieves, the same boulder

    /// <summary>Until what it announces; or as long as it stays.</summary>
    public float DaysLeft => battleDay >= 1 ? battleDay + .6f - TimeSystem.Instance.curDay : lastTime / TimeSystem.Instance.oneDayTime;

    public InfoTipData(string infoStr, bool showLastTime, int lastTime) =>
        (infoContent, this.showLastTime, this.lastTime) = (infoStr, showLastTime, lastTime);

    public InfoTipData(string content, int lastTime, infoTipType type) =>
        (infoContent, this.lastTime, this.type) = (content, lastTime, type);

    public InfoTipData(MissionData mis) => this.mis = mis;
}
