namespace Lamplight.Game.Gate;

/// <summary>Word has got round that somebody has lit the lamp. They come to look at it, and go again.</summary>
public sealed class Curious : Visit
{
    public const int Kind = 75;
    const int Sayings = 5;
    const float Way = 12, Look = 20;

    public override int CurType => Kind;

    protected override IEnumerable<Wait> Come()
    {
        var people = Enumerable.Range(0, Chance.Range(6, 8)).Select(Onlooker).OfType<Client>().ToList();
        yield return Seconds(Way);
        var first = Chance.Range(0, Sayings - 1);
        foreach (var (i, speaker) in people.Take(2).Index()) SayLater(speaker, $"curious_{(first + i) % Sayings}", 1 + 6 * i);
        yield return Seconds(Look);
        foreach (var person in people)
        {
            if (!person.Lives()) continue;
            person.TransState(ActionState.leave);
            person.SetMaxSpeed(Chance.Range(1.5f, 3));
            yield return Seconds(.4f);
        }
    }

    /// <summary>Field hands and masons, one after the other.</summary>
    Client? Onlooker(int number)
    {
        var kind = number % 2 == 0 ? Chance.Roll(.3f) ? 480 : 481 : Chance.Roll(.7f) ? 482 : 483;
        if (Bring(kind, "curious") is not { } person) return null;
        person.TransState(ActionState.goTalkWithPlayer);
        person.SetMaxSpeed(Chance.Range(5f, 7));
        return person;
    }
}
