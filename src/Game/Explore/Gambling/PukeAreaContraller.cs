/*
 * Keeps one hand of cards and lays it out. The order in hasedPukeList decides where a card lies:
 * PlaceOf works out each place from index and count, so Spread follows whenever a card comes or
 * goes. Between LetChoose(true) and LetChoose(false), Update moves the cards and a tap reports its
 * place through Chosen; the card leaves only when GiveUp is called.
 */
namespace Lamplight.Game.Explore;

/// <summary>One hand of cards, spread as a fan.</summary>
public sealed class PukeAreaContraller : Script
{
    const float Turn = 5, SlideSeconds = .15f, GatherSeconds = .2f;
    static readonly Vector3 OffTheTable = new(420, 40, 0);

    public bool isPlayerSide;
    public int interval = 40;
    public readonly List<PUKeUnit> hasedPukeList = [];

    /// <summary>The player has tapped one of the cards.</summary>
    public Action<int>? Chosen;

    bool canChoose;

    public void AddPuke(int type, int num, bool isFront)
    {
        var card = Stage.Resources.Make("Explore/Gambling/PUKeUnit", Object)!.Get<PUKeUnit>()!;
        hasedPukeList.Add(card);
        card.FlashData(type, num, isFront, own: isPlayerSide);
        // Needs the card to be in the list already, since PlaceOf counts it. The new card appears
        // at its place at once, and only the others have to slide.
        var (place, turn) = PlaceOf(hasedPukeList.Count - 1);
        (card.Object.Position, card.Object.Angles) = (place, turn);
        Spread();
    }

    /// <summary>One of these cards has to go: they wave, and a tap chooses.</summary>
    public void LetChoose(bool choose)
    {
        if (choose == canChoose) return;
        canChoose = choose;
        for (var i = 0; i < hasedPukeList.Count; i++)
        {
            var place = i;
            hasedPukeList[i].self.Click = choose ? () => Chosen?.Invoke(place) : null;
        }
        // Brings the cards back from wherever the wave has left them.
        if (!choose) Spread();
    }

    protected override void Update()
    {
        if (!canChoose) return;
        // Lifts each card by 0 to 8, one radian behind its left neighbour, so the wave runs along
        // the hand.
        for (var i = 0; i < hasedPukeList.Count; i++)
            hasedPukeList[i].Object.Position = PlaceOf(i).Place + new Vector3(0, 4 + 4 * MathF.Sin(4 * Now - i), 0);
    }

    /// <summary>Flies off the table.</summary>
    public void GiveUp(int place)
    {
        var card = hasedPukeList[place];
        // Has to come before the removal: the taps hold places that would no longer fit, and the
        // leaving card must lose its tap while it is still in the list.
        LetChoose(false);
        hasedPukeList.RemoveAt(place);
        MyTool.SetAudio(Audio.flyPai);
        card.Object.MoveTo(OffTheTable, .6f).Ease(Ease.InQuad);
        card.self.FadeTo(0, .6f);
        card.Object.Destroy(after: .6f);
        Spread();
    }

    /// <summary>The cards are gathered, and spread again face up, one after the other.</summary>
    public void FlashAll() => Run(TurnUp());

    IEnumerable<Wait> TurnUp()
    {
        foreach (var card in hasedPukeList)
        {
            card.TurnBack();
            card.Object.MoveTo(Vector3.Zero, GatherSeconds);
            card.Object.TurnTo(Vector3.Zero, GatherSeconds);
        }
        yield return Seconds(.5f);
        Spread();
        // Works on a copy, because cards may come or go during the waits below.
        foreach (var card in hasedPukeList.ToArray())
        {
            if (!card.Exists()) yield break;
            card.TurnUp();
            MyTool.SetAudio(Audio.flyPai);
            yield return Seconds(.08f);
        }
    }

    public void Clear()
    {
        // Ends a TurnUp that is still waiting, which would otherwise go on after the hand has been
        // emptied.
        StopRoutines();
        canChoose = false;
        foreach (var card in hasedPukeList) card.Object.Destroy();
        hasedPukeList.Clear();
    }

    (Vector3 Place, Vector3 Turn) PlaceOf(int index)
    {
        // Counts from the middle of the hand. With three cards the places are -1, 0 and 1, so at
        // an interval of 40 they lie at -40, 0 and 40, turned by 5, 0 and -5; with two they lie at
        // -20 and 20.
        var place = index - (hasedPukeList.Count - 1) / 2f;
        return (new(place * interval, 0, 0), new(0, 0, -Turn * place));
    }

    void Spread()
    {
        for (var i = 0; i < hasedPukeList.Count; i++)
        {
            var (place, turn) = PlaceOf(i);
            hasedPukeList[i].Object.MoveTo(place, SlideSeconds);
            hasedPukeList[i].Object.TurnTo(turn, SlideSeconds);
        }
    }
}
