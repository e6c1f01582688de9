namespace Lamplight.Game.Explore;

/// <summary>Where the deck lies. Each card flies from here to its hand, and shows only its back on the way.</summary>
public sealed class PukeFapaiArea : Script
{
    const float FlightSeconds = .6f;

    public void FaPai(PlayingCard card, PukeAreaContraller hand, bool isFront) => Run(Fly(card, hand, isFront));

    IEnumerable<Wait> Fly(PlayingCard card, PukeAreaContraller hand, bool isFront)
    {
        var flying = Stage.Resources.Make("Explore/Gambling/PUKeUnit", Object)!;
        flying.Get<PUKeUnit>()!.FlashData(-1, 0, front: false);
        MyTool.SetAudio(Audio.flyPai);
        flying.Scale = new Vector3(1.4f);
        flying.MoveToWorld(hand.Position, FlightSeconds).Ease(Ease.OutQuad);
        flying.ScaleTo(hand.Object.Scale, FlightSeconds);
        flying.TurnBy(new Vector3(0, 0, 360), FlightSeconds);
        yield return Seconds(FlightSeconds);
        flying.Destroy();
        hand.AddPuke(card.Suit, card.Number, isFront);
        MyTool.SetAudio(Audio.flyPai);
    }

    /// <summary>Nothing is on its way any more.</summary>
    public void Clear()
    {
        StopRoutines();
        foreach (var flying in Object.Children.ToArray()) flying.Destroy();
    }
}
