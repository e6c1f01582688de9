/*
 * Brings the story whose ID the calendar keeps in coming.itemId. Wish turns it into the visitor's
 * event, or gives null if the story is unknown or its thing can't be had. BringAlong then relies
 * on that event for name, load, cart and followers.
 */
namespace Lamplight.Game.Gate;

/// <summary>One of the stories of gateStories comes to the gate.</summary>
public sealed class StoryVisit : GateVisit
{
    /// <summary>
    /// StoryBook asks the calendar for this number together with a story's ID, to keep a planned
    /// story from being picked again.
    /// </summary>
    public const int Kind = 60;

    public override int CurType => Kind;

    GateStory? Story => StoryBook.Instance.Find(coming!.itemId);

    protected override EventData? Wish() => Story is { HasItsThing: true } story ? story.Tell() : null;

    protected override void BringAlong(Client visitor)
    {
        var story = visitor.eventData!.story!;
        visitor.visit = this;
        if (story.Name is { } name) visitor.data.actorName = name;
        if (story.NeedsRoof) visitor.refugeesType = 1;
        Carry(visitor, story, 0);
        if (story.cart != "") Pulled.By(visitor, story.cart);
        for (var i = 0; i < story.crew; i++)
        {
            // For leader 260 MateOf gives 250 or 260. A mate who can't be made is skipped, and the
            // others keep their places.
            if (Follow(visitor, MateOf(story.actorId), 4, 5) is not { } mate) continue;
            mate.refugeesType = visitor.refugeesType;
            Carry(mate, story, i + 1);
        }
    }

    /// <summary>Ordinary people of the same land, so that no two look alike.</summary>
    int MateOf(int leader) => leader is >= 200 and < 400 ? leader / 50 * 50 + 10 * Chance.Range(0, 1) : leader;

    /// <summary>
    /// The leader has place 0 and the mates count from 1; with two things in the row, the second
    /// mate carries the leader's again.
    /// </summary>
    static void Carry(Client person, GateStory story, int place)
    {
        if (story.held.Split('|') is [not "", ..] hands) person.Hold(hands[place % hands.Length]);
        if (story.back.Split('|') is [not "", ..] backs) person.Hold(backs[place % backs.Length], onBack: true);
    }
}
