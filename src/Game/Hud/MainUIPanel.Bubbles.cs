namespace Lamplight.Game.Hud;

// Bubbles over people.
public sealed partial class MainUIPanel
{
    const float WordsLast = 2.5f;

    float lastProvoke = float.NegativeInfinity;

    /// <summary>The person's own bubble, still empty.</summary>
    public MoodUnit CreateMood(ActorBase actor, Building? building) => actor.moodUnit = MakeMood(actor, building);

    /// <summary>One more bubble over the same head.</summary>
    public MoodUnit CrateOhterMood(ActorBase actor) => MakeMood(actor, null);

    MoodUnit MakeMood(ActorBase actor, Building? room)
    {
        var bubble = IsInFight(actor) ? BubbleLayer.Here.Make<MoodUnit>() : MakeBubble<MoodUnit>(room);
        bubble.actor = actor;
        return bubble;
    }

    /// <summary>Fights hide the display, but not what is shouted in them.</summary>
    static bool IsInFight(ActorBase actor) => !MyTool.InHome || actor is Soldier or Monster && HomeBattle.InstanceOrNull is { IsFought: true };

    /// <summary>A mark, such as that of a leader.</summary>
    public MoodUnit CreateMood(ActorBase actor, Mood mood)
    {
        var bubble = CrateOhterMood(actor);
        bubble.ShowMood("", mood);
        return bubble;
    }

    /// <summary>Words from a place in a room where nobody is seen.</summary>
    public MoodUnit Speak(Building room, Vector3 place, string words)
    {
        var bubble = MakeBubble<MoodUnit>(room);
        (bubble.building, bubble.moodOffset) = (room.Object, place);
        bubble.ShowMood(OwnWords.Anew(words), Mood.none);
        bubble.Object.Destroy(after: WordsLast);
        return bubble;
    }

    /// <summary>Shows somebody's stamina.</summary>
    public MoodUnit_Admin CreateMood(ActorBase actor)
    {
        var bubble = MakeBubble<MoodUnit_Admin>(null);
        bubble.actor = actor;
        return bubble;
    }

    /// <summary>At most one in a second.</summary>
    public ProvokeUnit? CreateProvokeUnit(ActorBase actor)
    {
        if (Now - lastProvoke <= 1) return null;
        lastProvoke = Now;
        var unit = MakeBubble<ProvokeUnit>(null);
        unit.FlashData(actor);
        return unit;
    }

    /// <summary>Words or a number that rise from somebody, with a picture or without.</summary>
    public void ShowRisingText(ActorBase actor, string text, Colour colour, string picture = "") =>
        MakeBubble<RisingText>(null).Show(actor, text, colour, picture);

    /// <summary>Without the display's own layers all bubbles share one.</summary>
    T MakeBubble<T>(Building? room) where T : Bubble => BubbleLayer.Here.Make<T>(moodG.Exists() ? LayerFor(room) : null);
}
