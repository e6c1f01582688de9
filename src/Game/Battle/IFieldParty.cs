namespace Lamplight.Game.Battle;

/// <summary>A party under way that has come into a fight.</summary>
public interface IFieldParty
{
    ExploreData Record { get; }

    /// <summary>Why they fight.</summary>
    ExploreEventData Event { get; }

    /// <summary>How it went. What it brought or cost has been settled already.</summary>
    void OnCleaningByBattle(bool isWin, FieldOutcome outcome);

    /// <summary>Everything is closed: on with the journey.</summary>
    void GoOnExplore();
}
