namespace Lamplight.Game.Explore;

/// <summary>What can be seen and heard of a round. Nobody behind it decides anything, so a round can also be played without it.</summary>
public interface ITableShow
{
    /// <summary>What the table calls out, in the middle or on one side.</summary>
    void Tip(string words, int y = 0) { }

    /// <summary>A bell: somebody is to do something.</summary>
    void Ring() { }

    void Deal(Gambler to, PlayingCard card, bool isFront) { }

    void Discard(Gambler from, int place) { }

    /// <summary>The hand is turned up.</summary>
    void Reveal(Gambler whose) { }

    /// <summary>Chips fly to the pot; from nobody when an onlooker throws them.</summary>
    void Stake(Gambler? from, int chip, int value) { }

    /// <summary>It is the player's turn.</summary>
    void Ask(bool canCall, bool canGiveUp) { }

    void ShowTotal(Gambler whose) { }

    void Remark(string occasion) { }
}

/// <summary>The revolver in somebody's hands: each step lasts as long as its routine.</summary>
public interface IRevolverShow
{
    IEnumerable<Wait> Load(Revolver revolver);

    /// <summary>A gun spun on the table points at whoever begins.</summary>
    IEnumerable<Wait> TurnAround(Action<bool> playerIsFirst);

    /// <summary>Onlookers throw money; who taps calls more of them.</summary>
    IEnumerable<Wait> Gather(int onlookers);

    IEnumerable<Wait> Shoot(Roulette game, Gambler shooter, int index);
}
