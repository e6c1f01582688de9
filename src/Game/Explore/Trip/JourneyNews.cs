namespace Lamplight.Game.Explore;

/// <summary>What the display over the bunker tells about journeys: what people out there think of us, and who has come home.</summary>
public sealed class JourneyNews : Manager<JourneyNews>
{
    const float FriendsTellLater = 3.5f;

    public ExploreLineWin exploreCleaningWin = null!;

    public void OnShowExploreEventResultInfo(string infoStr, float delay) => Run(ShowExploreInfoDelay(infoStr, delay));

    IEnumerable<Wait> ShowExploreInfoDelay(string infoStr, float delay)
    {
        yield return Seconds(delay);
        BannerForTop.InstanceOrNull?.Tell(infoStr);
    }

    /// <summary>The people on whose land it happened think better or worse of us.</summary>
    public void OnShowExploreEventFriendLinessChenge(int tribe, int change, string why)
    {
        if (!Tribe.AreKnown) return;
        TribeSystem.Instance.GetTibeByTribeId(tribe)?.ChengeFriendLinss(change, why);
        OnShowExploreEventResultInfo($"{Text("tribe_" + tribe)}  {Text("friendliness")} {change:+0;-0}", FriendsTellLater);
    }

    /// <summary>"Expedition 2 is back with Tea Leaves x4, Salt x2"</summary>
    public static string ReportOf(ExploreData party)
    {
        var finds = string.Join(Text("，"), party.hasedObjDic.Select(find => $"{ExploreResUnit.NameOf(find.Key)} x{find.Value}"));
        return $"{Text("exploreLine")}{party.index}{Text("返回了")}{(finds.Length > 0 ? Text("journey_brought") + finds : "")}";
    }

    /// <summary>The end of a journey: who is there, with what.</summary>
    public void ShowExploreCleaning(ExploreData? party, int marks)
    {
        if (party == null)
        {
            Notices.ShowTip(Text("很遗憾，没有冒险者归来！！！"));
            exploreCleaningWin.HideOrShow(false);
            return;
        }
        GUItool.SetInfoMessage(ReportOf(party), true);
        exploreCleaningWin.FlashData(party, marks);
    }
}
