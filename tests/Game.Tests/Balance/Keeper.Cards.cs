namespace Lamplight.Game.Tests.Balance;

// An evening at cards in the street, for those who have nothing to do.
public sealed partial class Keeper
{
    const int Stud = 1, TwentyOne = 2, LongestEvening = 900;
    const float Calls = .7f; // of the times that somebody else raises

    /// <summary>Stud and twenty-one, once a week; whenever there is a game, if a mission asks for it.</summary>
    void PlayCards()
    {
        var week = (int)TimeSystem.Instance.curDay / 7;
        if (Street is not { IsBuilt: true, miniGameID: Stud or TwentyOne } street || week == lastEvening && Asked?.type != misType.winInGamble)
            return;
        var guests = EveningOut.IdleManagers().Take(EveningOut.Seats).ToList();
        if (EveningOut.WhyNot(guests) != null || Game.curCoinNum < WagesAhead + 2 * Game.GetMiniGameCapital()) return;
        lastEvening = week;
        Used.Add("cards " + street.miniGameID);
        var game = street.miniGameID;
        street.EndGames();
        EveningOut.Begin(game, guests, stakes: 1);
        for (var seconds = 0; !Game.InHome && seconds < LongestEvening; seconds++)
        {
            SitAtTheTable();
            Stage.Run(1, .1f);
        }
        if (!Game.InHome) Done.Add($"AN EVENING WITHOUT END: game {game}, {WhereItHangs()}");
    }

    static string WhereItHangs()
    {
        var (host, table) = (ExploreMiniGamePanel.Instance, ExploreMiniGamePanel.Instance.actionWin);
        return $"open {host.IsOpen}, door {host.starInfoWin.view.Active}, table {table.view.Active}, "
            + $"my turn {table.turn.Object.IsShown}, result {host.cleaningWin.view.Active}, "
            + $"coins {host.curCapital}, party {host.curExplore != null}, question {WarringPanel.Instance.warringWin.IsOpen}, "
            + $"talk {DialogPanel.SomebodyTalks}, raid {HomeBattle.IsOn}, speed {Stage.Current.Clock.Scale}";
    }

    int lastEvening = -1;

    void SitAtTheTable()
    {
        var (host, table) = (ExploreMiniGamePanel.Instance, ExploreMiniGamePanel.Instance.actionWin);
        if (host.cleaningWin.view.Active)
            (host.WhyNotAgain == null && Asked?.type == misType.winInGamble ? host.cleaningWin.playAgeinBut : host.cleaningWin.leaveBut).Click!();
        else if (host.starInfoWin.enterBut.Object.IsShown)
            (host.Purse < host.Capital ? host.starInfoWin.closeBut : host.starInfoWin.enterBut).Click!();
        else if (table.doors.beginGameBut.Object.IsShown) table.doors.beginGameBut.Click!();
        else if (!table.turn.Object.IsShown) return;
        else if (table.giveUpPukeForShowHand.Object.IsShown && IsEnough(host.miniGameType, table.playerNum.text))
            table.giveUpPukeForShowHand.Click!();
        else if (table.gengzhuBut.Object.IsShown) table.gengzhuBut.Click!();
        else
        {
            // The smallest chip that still counts; who can't lay any stops there.
            for (var chip = 0; chip < table.chipList.Count && table.turn.Object.IsShown; chip++) table.OnStakeByPlayer(chip);
            if (table.turn.Object.IsShown) table.giveUpPukeForShowHand.Click!();
        }
    }

    /// <summary>Who has sixteen takes no other card; at stud one sometimes has a bad feeling.</summary>
    bool IsEnough(int game, string total) => game == TwentyOne ? int.TryParse(total, out var points) && points >= 16 : !Stage.Chance.Roll(Calls);
}
