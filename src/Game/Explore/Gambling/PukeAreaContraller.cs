namespace Lamplight.Game.Explore;

/// <summary>One hand of cards, spread as a fan.</summary>
public sealed class PukeAreaContraller : Script
{
    public bool isPlayerSide;
    public int interval = 40;
    public readonly List<PUKeUnit> hasedPukeList = [];

    public void AddPuke(int type, int num, bool isFront)
    {
        var card = Stage.Resources.Make("Explore/Gambling/PUKeUnit", Object)!.Get<PUKeUnit>()!;
        hasedPukeList.Add(card);
        card.FlashData(type, num, isFront, own: isPlayerSide);
        for (var i = 0; i < hasedPukeList.Count; i++)
        {
            var place = i - (hasedPukeList.Count - 1) / 2f;
            hasedPukeList[i].Object.Position = new(place * interval, 0, 0);
            hasedPukeList[i].Object.Angles = new(0, 0, -5 * place);
        }
    }
}
