namespace Lamplight.Game.Explore;

/// <summary>The fogged field that a party walks, as the party and its windows see it.</summary>
public interface IExploreField
{
    /// <summary>A party steps onto a new field.</summary>
    void FlashData(ExploretionForMap party);

    void HideOrShow(bool isShow);

    /// <summary>What the party had met is over: its cell is free, and the others have their turn.</summary>
    void BackToWin(ExploreEventData? eventData, bool isAgree);

    /// <summary>How strong those are whom the party has just met.</summary>
    int MetStrength { get; }

    /// <summary>Nobody is on the move, and nobody waits for an answer.</summary>
    bool CanWalk { get; }

    /// <summary>Home by the way they came, with half of what they found.</summary>
    void CancelAddStep();

    /// <summary>Something of which half would stay behind.</summary>
    bool HasFinds { get; }

    void AddStepOrHP(int addedNum, bool byBox);
    void OnStayOneStep();

    /// <summary>Part of the cells that lie under fog.</summary>
    float GetUnActiveRate();
    void ShowAll();

    /// <summary>Nobody of the party stands any more.</summary>
    void AllHeroDie();

    // What an answer leads to
    void OnShowExploreEventResultInfo(ExploreEventData eventData, bool isAgree);
    void ShowBoxByHelpOther(ExploreEventData eventData);
    /// <summary>Something good that only others know of.</summary>
    bool HasHiddenSpot { get; }
    void OnResPoneAsRefusePepole();
    void OnResPoneAsAgreeExpedition();
}
