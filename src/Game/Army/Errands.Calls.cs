namespace Lamplight.Game.Army;

// On its way a squad meets with something, and rings the bunker. Whoever doesn't pick up hears what they have done.
public sealed partial class Errands
{
    const float RingEvery = 1.5f, FromCallToCall = 3; // seconds; days: there are squads enough for a call every few hours

    /// <summary>What they ask. A yes changes the errand, a no leaves it as it was; the words for both follow the question's.</summary>
    public sealed record Question(string Words, Action<ExploreDataB> Yes)
    {
        /// <summary>Whom it wouldn't suit is never asked.</summary>
        public Func<ExploreDataB, bool> Suits { get; init; } = _ => true;
        /// <summary>Somebody lies there, or stands there: it rings more often, and they wait longer.</summary>
        public bool IsUrgent { get; init; }

        public int Rings => IsUrgent ? 6 : 3;
        public int RingsFor => IsUrgent ? 60 : 30; // seconds, until they lose patience
    }

    public static readonly Question[] Questions =
    [
        new("errand_farther", errand => errand.GoFarther()),
        new("errand_store", errand => (errand.getObjNum, errand.deathRate) = ((errand.getObjNum * 4 + 2) / 3, errand.deathRate + 3)) { Suits = Fetches },
        new("errand_shortcut", errand => (errand.getObjNum, errand.exploreCycle) = (errand.getObjNum * 4 / 5, errand.exploreCycle * 3 / 4))
            { Suits = Fetches },
        new("errand_detour", errand => (errand.deathRate, errand.exploreCycle) = (errand.deathRate / 2, errand.exploreCycle * 5 / 4))
            { Suits = errand => errand.deathRate > 5, IsUrgent = true },
        new("errand_hurt", errand => (errand.soldierNum, errand.exploreCycle) = (errand.soldierNum + 1, errand.exploreCycle * 6 / 5)) { IsUrgent = true },
    ];

    Question? lastAsked;

    static bool Fetches(ExploreDataB errand) => errand.getObjId < Friendship;

    /// <summary>A third of the way, before it turns out who won't come back.</summary>
    static bool MeetsWithSomething(ExploreDataB errand) =>
        errand is { isStar: true, isFinished: false } && !HomeBattle.IsOn
        && Game.exploreMisDefData.TryGetValue(errand.ID, out var row) && errand.curCycle == row.exploreCycle / 3
        && InfoTipManager.IsNewsThat("errand_rings", FromCallToCall * TimeSystem.Instance.oneDayTime);

    IEnumerable<Wait> Ring(ExploreDataB errand)
    {
        if (TeamOf(errand) is not { } squad) yield break;
        var question = lastAsked = Chance.Pick(Questions.Where(other => other != lastAsked && other.Suits(errand)).ToList());
        var (isHeard, isAgreed) = (false, false);
        var caller = string.Format(Text("errand_rings"), Text(squad.teamName), Text("soliderMis_" + errand.ID));
        void Agree()
        {
            isAgreed = true;
            question.Yes(errand);
        }
        var phone = InfoTipManager.InstanceOrNull?.InsetTopInfoTip(new InfoTipData(caller, true, question.RingsFor)
            { type = infoTipType.topTip, topTip = "telephone" });
        phone?.ShowWayTo(() =>
        {
            isHeard = true;
            if (WarringPanel.InstanceOrNull is not { warringWin: var line }) return;
            line.FlashData($"{caller}\n{Text(question.Words)}", Agree);
            line.sign.sprite = "telephone";
        });
        var began = Now;
        for (var ring = 0; !isHeard && Now - began < question.RingsFor; ring++)
        {
            if (ring < question.Rings) MyTool.SetAudio(Audio.exploreCall);
            if (phone.Exists()) phone.Object.ShakeScale(.5f, .3f);
            yield return Seconds(RingEvery);
        }
        yield return Until(() => WarringPanel.InstanceOrNull is not { warringWin.IsOpen: true });
        if (errand.isFinished) yield break;
        if (!isHeard && Chance.Roll(.5f)) Agree();
        var outcome = Text(question.Words + (isAgreed ? "_yes" : "_no"));
        InfoTipManager.Tell(isHeard ? outcome : string.Format(Text("errand_unheard"), outcome), seconds: 10);
    }
}
