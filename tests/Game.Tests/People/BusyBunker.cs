namespace Lamplight.Game.Tests;

/// <summary>The real bunker with rooms on every storey and eighty people in it, who always have something to do.</summary>
public sealed class BusyBunker : IDisposable
{
    readonly BunkerSample sample;

    public Play Play { get; }
    public Stage Stage => Play.Stage;

    public BusyBunker(int seed = 1)
    {
        Play = Play.InBunker(seed: seed);
        sample = Play.Make<BunkerSample>();
        sample.rooms = [111, 102, 125, 126, 103, 104, 125, 126, 105, 111, 106, 108, 125, 102];
        sample.ShowSample();
        while (!sample.IsReady) Play.Run(.1f);
    }

    /// <summary>Everybody who walks about.</summary>
    public List<ActorBase> People => [.. Stage.Objects.Every<ActorBase>().Where(person => person.Exists())];

    /// <summary>Lets time pass; whoever leaves is replaced, whoever has finished gets new work.</summary>
    public void Run(float seconds, float frame, Action? eachSecond = null)
    {
        for (var second = 0; second < seconds; second++)
        {
            Stage.Clock.Scale = 1; // whatever opens by itself, the player closes
            Stage.Run(1, frame);
            if (HomeFieldManager.Instance.allClientsList.Count < sample.customers) sample.CallCustomer();
            if (second % 60 == 0)
            {
                sample.SendToWork();
                Supply();
            }
            eachSecond?.Invoke();
        }
    }

    /// <summary>Without air and medicine nobody would see the end of the week.</summary>
    void Supply()
    {
        Play.Game.AddOrSubOxygen(1_000_000);
        Play.Game.curDrugNum = 100;
    }

    public void Dispose() => Play.Dispose();
}
