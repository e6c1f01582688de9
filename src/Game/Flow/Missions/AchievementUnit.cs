namespace Lamplight.Game.Flow;

/// <summary>One achievement: the lid of a tin on the wall, or the place where it will hang, and the button for its reward.</summary>
public sealed class AchievementUnit : Script
{
    public Sprite objIcon = null!, rewardIcon = null!, costIcon = null!, lid = null!;
    public Label objName = null!, contetent = null!, curV = null!, rewardV = null!, costV = null!;
    public Widget rewardG = null!, getG = null!, hasGeted = null!;
    public Button getBut = null!;
    public Bar rate = null!;
    public AchievementData data = new();

    protected override void Awake() => getBut.Click = OnGet;

    public void FlashData(AchievementData data)
    {
        this.data = data;
        objIcon.Active = data.forObjId > 0;
        objIcon.sprite = data.forObjId.ToString();
        (objName.text, contetent.text) = (Text(data.name), Text(data.content));
        curV.text = $"{data.curV}/{data.defNum}";
        var isReached = data.curV >= data.defNum;
        // The larger the reward, the larger the tin it came from.
        lid.sprite = isReached ? "lid." + data.rewardNum switch { < 10 => 1, < 30 => 2, _ => 3 } : "lid.0";
        objIcon.alpha = isReached ? 1 : .45f;
        rate.value = (float)data.curV / Math.Max(1, data.defNum);
        rate.Active = !isReached;
        getG.Active = !data.hasGet && isReached;
        rewardG.Active = !data.hasGet && !isReached;
        hasGeted.Active = data.hasGet;
        rewardV.text = costV.text = data.rewardNum.ToString();
        rewardIcon.sprite = costIcon.sprite = data.rewardID.ToString();
    }

    void OnGet()
    {
        if (data.hasGet) return;
        data.hasGet = true;
        GameInfo.Instance.GetObjByExploreOrEvent(data.rewardID, data.rewardNum);
        Notices.ShowLine(Text("领取成功"));
        FlashData(data);
    }
}
