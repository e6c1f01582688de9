/*
 * Fills the table window with fixed figures, so that its layout can be looked at without a table,
 * a game or a den behind it. ShowSample picks one of two scenes, and both go through the same
 * helpers for names, money and cards. They write straight to the labels and hands that a real
 * round uses, so nothing here is calculated by the rules.
 */
namespace Lamplight.Game.Explore;

public sealed partial class MiniGameActionWin : IHasSample
{
    /// <summary>The game that the sample shows.</summary>
    public int sample = 1;

    void IHasSample.ShowSample()
    {
        gameNameLabel.text = Text("miniGame_" + sample);
        giveUpPukeForShowHand.text = Text("弃牌");
        // Only 2 has a scene of its own; any other number puts its own title over the stud cards.
        if (sample == 2) ShowTwentyOne();
        else ShowStud();
    }

    /// <summary>The last bet of a round: the dealer shows three aces and has raised.</summary>
    void ShowStud()
    {
        SitDown(5, "441", 802);
        Count(pot: 1400, player: 850, dealer: 200, chip: 100, call: 1);
        Deal(playerArea, (1, 13, false), (2, 13, true), (3, 7, true), (3, 13, true), (4, 13, true));
        Deal(otherArea, (2, 4, false), (4, 1, true), (2, 5, true), (3, 1, true), (1, 1, true));
        tipShow.ShowAtRest(Text("玩家下注"));
    }

    /// <summary>Eighteen, and the dealer looks as if he had nineteen.</summary>
    void ShowTwentyOne()
    {
        SitDown(2, "291", 803);
        Count(pot: 800, player: 1900, dealer: 1600, chip: 200, call: 0);
        gengzhuBut.Active = false; // whoever begins has nothing to call
        // The 12 counts as ten: 10 + 5 + 3 is the 18 written below by hand.
        Deal(playerArea, (3, 12, false), (1, 5, false), (2, 3, true));
        Deal(otherArea, (2, 4, false), (2, 4, false), (4, 11, true));
        playerNum.Object.Parent!.Active = true;
        playerNum.text = "18";
        tipShow.ShowAtRest(Text("玩家下注并拿牌"));
    }

    void SitDown(int dealer, string name, int person)
    {
        (gambler.sprite, gamblerName.text) = ("miniGame/NPC" + dealer, Text(name));
        (hero.sprite, heroName.text) = (person.ToString(), Text(person.ToString()));
    }

    /// <summary>
    /// Each chip is worth twice the one before, and those below the call are grey: with chip 100
    /// and call 1 the 100 is grey and the button asks for 200.
    /// </summary>
    void Count(int pot, int player, int dealer, int chip, int call)
    {
        (curStakeLabel.text, curCapitalLabel.text, otherCapitalLabel.text) = (pot.ToString(), player.ToString(), dealer.ToString());
        for (var i = 0; i < chipList.Count; i++)
        {
            chipList[i].texture.sprite = "miniGame/chip" + i;
            chipList[i].FlashData(chip << i);
            if (i < call) chipList[i].SetUnActive();
        }
        gengzhuBut.text = $"{Text("跟注")} {chip << call}";
    }

    static void Deal(PukeAreaContraller hand, params (int Suit, int Number, bool IsFront)[] cards)
    {
        foreach (var (suit, number, front) in cards) hand.AddPuke(suit, number, front);
    }
}
