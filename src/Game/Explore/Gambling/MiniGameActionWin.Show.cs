/*
 * Turns what happens in a round into things to see and hear, as the ITableShow that the game is
 * given. It changes no money: labels, chips and the call button are read afresh from the table
 * whenever something is staked or asked. Ask slides the chips in and HideButs slides them out, and
 * the widget turn tells both whether the player is being waited for. Update derives the discard
 * hint and the plates from the state of the game in each frame.
 */
namespace Lamplight.Game.Explore;

// What a round shows: cards, chips, totals, and what is called out.
public sealed partial class MiniGameActionWin : ITableShow
{
    const int BannerAbove = 200;
    const float RemarkSeconds = 3.2f;
    static readonly Vector2 ChipsIn = new(0, -850), ChipsOut = new(1600, -850);

    Routine? speech;

    public void Tip(string words, int y = 0)
    {
        tipShow.Object.Position = new Vector3(0, y + BannerAbove, 0);
        tipShow.FlashData(Text(words));
    }

    public void Ring() => MyTool.SetAudio(Audio.ringingOfminigame);

    public void Deal(Gambler to, PlayingCard card, bool isFront) => fapaiArea.FaPai(card, HandOf(to), isFront);

    public void Discard(Gambler from, int place) => HandOf(from).GiveUp(place);

    public void Reveal(Gambler whose) => HandOf(whose).FlashAll();

    PukeAreaContraller HandOf(Gambler gambler) => gambler.isPlayer ? playerArea : otherArea;

    /// <summary>
    /// Without a gambler the chip is an onlooker's: it flies in from outside, looks like chip 3 and
    /// is handed over as OnlookersChip. In the revolver game the players' chips look like that too,
    /// but keep their own index.
    /// </summary>
    public void Stake(Gambler? from, int chip, int value)
    {
        var flying = Stage.Resources.Make("Explore/Gambling/Chip", cardG.Object.Parent)!.Get<Chip>()!;
        flying.texture.sprite = from == null ? "miniGame/chip3" : $"miniGame/chip{(kind == ExploreMiniGamePanel.Revolver ? 3 : chip)}";
        flying.texture.catches = false;
        flying.FlashData(value);
        flying.Object.Position = from == null ? OnTheEdge() : from.isPlayer ? new Vector3(0, -850, 0) : new Vector3(0, 260, 0);
        MyTool.SetAudio(Audio.throwClip);
        stakeArea.AddStake(flying, from == null ? OnlookersChip : chip);
        Count();
        ShowWhichChips();
    }

    /// <summary>What lay on the felt goes to whoever has won it.</summary>
    void PayPot(bool toPlayer)
    {
        den.ClearPot();
        // Twelve chips, four of each of the first three pictures, however much was in the pot.
        for (var i = 0; i < 3 * Handful; i++)
        {
            var chip = Stage.Resources.Make("Explore/Gambling/Chip", cardG.Object.Parent)!.Get<Chip>()!;
            (chip.texture.sprite, chip.texture.catches) = ($"miniGame/chip{i % 3}", false);
            stakeArea.Pay(chip, (toPlayer ? curCapitalLabel : otherCapitalLabel).Position);
        }
    }

    Vector3 OnTheEdge()
    {
        var way = Chance.OnSphere();
        return new Vector3(way.X, way.Y, 0) * 1000;
    }

    void Count() =>
        (curStakeLabel.text, curCapitalLabel.text, otherCapitalLabel.text) =
            (table.curStake.ToString(), table.curCapital.ToString(), table.otherCapital.ToString());

    /// <summary>A chip that can't be laid is grey.</summary>
    void ShowWhichChips()
    {
        // The table's own WhyNot decides, the same check that a tap has to pass, so a chip's
        // colour and its effect agree.
        for (var i = 0; i < chipList.Count; i++) chipList[i].SetActive(table.WhyNot(i) == null);
    }

    public void Ask(bool canCall, bool canGiveUp)
    {
        ShowWhichChips();
        gengzhuBut.text = $"{Text("跟注")} {table.Call}";
        (gengzhuBut.Active, giveUpPukeForShowHand.Active, turn.Active) = (canCall, canGiveUp, true);
        chipG.Active = true;
        chipG.MoveTo(ChipsIn, .3f).Ease(Ease.OutQuad);
    }

    void HideButs()
    {
        gengzhuBut.Active = giveUpPukeForShowHand.Active = turn.Active = false;
        // Ask may come again before the slide has ended. Turn is active by then, so the chips
        // stay; a plain false here would hide them from a player who has to bet.
        chipG.MoveTo(ChipsOut, .3f).Ease(Ease.InQuad).Then(() => chipG.Active = turn.Active);
    }

    public void ShowTotal(Gambler whose)
    {
        var label = whose.isPlayer ? playerNum : otherNum;
        label.text = GamblingTable.Get21PointNum(whose).ToString();
        label.Object.Parent!.Active = true;
        label.Object.Parent.ShakeScale(.3f, .3f);
    }

    /// <summary>The dealer says something, as he always does.</summary>
    public void Remark(string occasion)
    {
        // The older remark has to be stopped, or the end of its wait would hide the new bubble too
        // early.
        speech?.Stop();
        speech = Run(Say(table.dealer.Remark(occasion)));
    }

    IEnumerable<Wait> Say(string words)
    {
        var bubble = remark.Object.Parent!;
        (remark.text, bubble.Active) = (words, true);
        bubble.Scale = new Vector3(.2f);
        bubble.ScaleTo(1, .2f).Ease(Ease.OutBack);
        Stage.Widgets.PlaySound("syllable", .7f + table.dealer.ID * .1f);
        yield return Seconds(RemarkSeconds);
        bubble.Active = false;
    }

    protected override void Update()
    {
        // Cards can be chosen only while a game of pairs demands a discard; in any other game the
        // pattern fails and the hand stays locked.
        discard.Active = game is Pairs { MustDiscard: true };
        playerArea.LetChoose(discard.Active);
        plates.Active = !gunLoad.view.Active && !gunShot.view.Active && !gunCleaning.self.Active;
    }
}
