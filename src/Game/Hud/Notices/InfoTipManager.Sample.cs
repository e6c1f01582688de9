/*
 * Fills the feed and the row above it with sample notices, through the same Inset methods that
 * serve real ones.
 */
namespace Lamplight.Game.Hud;

public sealed partial class InfoTipManager : IHasSample
{
    void IHasSample.ShowSample()
    {
        // Unforced and with an ID below 800, it is dropped while another main mission without
        // hasGeted is on the feed.
        InsetMisInfoTip(new InfoTipData(new MissionData
        {
            ID = 201, misContent = "mis_201", accumulated = 1, curNum = 3, defNum = 3, rewardA = 0, rewardANum = 500, isActiveOnce = 1,
        }), isNextWeekMis: false, force: false);
        InsetOneInfoTip(new InfoTipData(Text("食物不足"), false, 60) { type = infoTipType.warring });
        // A place other than zero makes Create call ShowTipG with true.
        InsetOneInfoTip(new InfoTipData(Text("存档完成"), 60, infoTipType.gather), new Vector3(1, 1, 0));
        InsetTopInfoTip(new InfoTipData("", 300, infoTipType.weatherTip) { disaster = Disaster.inRain });
        InsetTopInfoTip(new InfoTipData("", 20, infoTipType.warWarning));
        InsetTopInfoTip(new InfoTipData("", 120, infoTipType.topTip) { topTip = "askJob" });
        showTopBut.Active = dayGiftBut.Active = true;
    }
}
