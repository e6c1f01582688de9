/*
 * Closes the account of a fight and shows it. FlashDataByExplore first has FieldOutcome settle the
 * result, then fills the page from that outcome and starts a countdown. The button, the back
 * action and the countdown all end in OnBack, which hides the page and lets BattleFieldManager
 * leave the field.
 */
namespace Lamplight.Game.Battle;

/// <summary>The page after a fight outside: what was found, who has learnt something, or what it has cost. Nobody has to close it.</summary>
public sealed class BattleCleaningWin : Script
{
    const int ClosesAfter = 20, Cells = 8;

    public Widget view = null!;
    public Label title = null!, words = null!, coinNum = null!, coinTitle = null!, lesson = null!, countDown = null!;
    public Grid goods = null!, heroes = null!;
    public Button backBut = null!;

    static BattleFieldManager Field => BattleFieldManager.Instance;

    protected override void Start() => backBut.Click = view.Back = OnBack;

    public void FlashDataByExplore(bool won)
    {
        // The index counts from 0, so one is added to give the number of the wave reached: index 2
        // is the third. Everything below relies on this outcome.
        var outcome = FieldOutcome.Settle(Field.data!, Field.cleaningData, Field.curExplore, Field.HaveFought, Field.curGridIndex + 1, won);
        if (won) RankPanel.OnSetRank(false, Field.cleaningData.battleScore);
        (title.key, title.colour) = won ? ("field_won", Tones.Amber) : ("field_lost", Tones.Bad);
        words.text = Text(outcome.words);
        // At home nobody knows what this was about.
        BannerForTop.InstanceOrNull?.Tell(Field.curExplore is { } party ? string.Format(Text("field_news"), party.Record.index, words.text) : words.text);
        (coinTitle.key, coinNum.text) = (won ? "field_coins_won" : "field_coins_lost", Short(outcome.coins));
        // Keys may carry a minus sign, which is dropped to find the item's picture. Only the first
        // eight things have room.
        goods.Fill(outcome.things.Take(Cells), (ObjUnit card, KeyValuePair<int, int> thing) => card.ShowAtRest(Math.Abs(thing.Key), thing.Value));
        goods.Active = outcome.things.Count > 0;
        // Those who were raised come first and nobody appears twice, so if the row is too short,
        // it is the others who are left out.
        heroes.Fill(outcome.raised.Union(Field.playedDataList).Take(BattleFieldManager.MostPlayed), (FieldHeroRow row, ActorData hero) => row.Show(hero, outcome.raised.Contains(hero)));
        lesson.text = outcome.freed is { } freed
            ? string.Format(Text("field_freed"), freed.actorName)
            : string.Format(Text("field_lesson"), outcome.lesson);
        // Added to the end of the lesson, so it has to follow the assignment above.
        if (won) lesson.text += $"  ·  {Text("战斗积分")} +{Field.cleaningData.battleScore}";
        view.Active = true;
        MyTool.SetAudio(won ? Audio.win : Audio.goodBye);
        Run(Closing.After(ClosesAfter, countDown, () => view.Active, OnBack));
    }

    public void OnBack()
    {
        // Whoever comes first hides the page, and a later call stops here, so the field is left
        // only once for each showing.
        if (!view.Active) return;
        view.Active = false;
        Field.OnExit();
    }
}
