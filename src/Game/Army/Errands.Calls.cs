namespace Lamplight.Game.Army;

// On its way a squad finds more than it was sent for, and rings the bunker. Whoever doesn't pick up hears what they have done.
public sealed partial class Errands
{
    const int RingsFor = 30; // seconds, until they lose patience
    const int Rings = 3;
    const float FromCallToCall = 3; // days; there are squads enough for a call every few hours

    /// <summary>A third of the way, before it turns out who won't come back.</summary>
    static bool FindsMore(ExploreDataB errand) =>
        errand is { isStar: true, isFinished: false } && !HomeBattle.IsOn
        && Game.exploreMisDefData.TryGetValue(errand.ID, out var row) && errand.curCycle == row.exploreCycle / 3
        && InfoTipManager.IsNewsThat("errand_rings", FromCallToCall * TimeSystem.Instance.oneDayTime);

    IEnumerable<Wait> Ring(ExploreDataB errand)
    {
        var isHeard = false;
        var phone = InfoTipManager.InstanceOrNull?.InsetTopInfoTip(new InfoTipData(Text("errand_rings"), true, RingsFor)
            { type = infoTipType.topTip, topTip = "telephone" });
        phone?.ShowWayTo(() =>
        {
            isHeard = true;
            WarringPanel.InstanceOrNull?.warringWin.FlashData("errand_farther", errand.GoFarther);
        });
        var began = Now;
        for (var ring = 0; !isHeard && Now - began < RingsFor; ring++)
        {
            if (ring < Rings) MyTool.SetAudio(Audio.exploreCall);
            if (phone.Exists()) phone.Object.ShakeScale(.5f, .3f);
            yield return Seconds(1.5f);
        }
        if (isHeard || errand.isFinished) yield break;
        var goesOn = Chance.Roll(.5f);
        if (goesOn) errand.GoFarther();
        InfoTipManager.Tell(Text(goesOn ? "errand_went_farther" : "errand_kept_to_plan"), seconds: 10);
    }
}
