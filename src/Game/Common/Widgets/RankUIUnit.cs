namespace Lamplight.Game.Common;

/// <summary>A row of a leaderboard: place, name, and for how long or how well.</summary>
public sealed class RankUIUnit : Script
{
    public Label actorName = null!, value = null!, title = null!, order = null!;
    public bool isSurvivalDay; // else battle scores
    public RankData? data;

    public void FlashData(RankData data, bool isSurvivalDay)
    {
        (this.data, this.isSurvivalDay) = (data, isSurvivalDay);
        actorName.text = UserData.NameOf(data.actorName);
        value.text = data.value + (isSurvivalDay ? Text("day") : "");
        title.text = Text(isSurvivalDay ? "生存时间" : "战斗积分");
        order.text = data.order < 0 ? "-" : (data.order + 1).ToString();
        Get<Frame>()?.selected = data.isSelf;
    }
}
