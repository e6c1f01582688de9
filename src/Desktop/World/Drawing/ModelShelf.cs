using System.Collections.Concurrent;
using Lamplight.Desktop.World.Baking;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// All models that have been asked for. The first time a model is needed it is worked out and lit in the background;
/// until then it isn't drawn.
/// </summary>
public sealed class ModelShelf(ModelText text, string cacheFolder) : IDisposable
{
    readonly BakeCache cache = new(cacheFolder);
    readonly LightPages pages = new();
    readonly Dictionary<string, ReadyModel?> ready = [];
    readonly ConcurrentQueue<(string Name, PreparedModel? Model)> prepared = [];
    int underWay;

    public ModelText Text => text;

    /// <summary>Makes these models ready, on all cores. Calls back from this thread while it waits.</summary>
    public void Prepare(IEnumerable<string> names, Action<int, int>? progress = null)
    {
        foreach (var name in names) Request(name);
        var all = underWay;
        while (underWay > 0)
        {
            if (!Upload()) Thread.Sleep(5);
            progress?.Invoke(all - underWay, all);
        }
    }

    /// <summary>The model, or nothing while it is in the making or when nobody has written it.</summary>
    public ReadyModel? Find(string name)
    {
        if (ready.TryGetValue(name, out var model)) return model;
        Request(name);
        return null;
    }

    /// <summary>Takes over what the background has finished. False when there was nothing.</summary>
    public bool Upload()
    {
        if (!prepared.TryDequeue(out var done)) return false;
        underWay--;
        if (done.Model != null) ready[done.Name] = new ReadyModel(done.Model, pages);
        return true;
    }

    public bool IsBusy => underWay > 0;

    public void Dispose()
    {
        foreach (var model in ready.Values) model?.Dispose();
        pages.Dispose();
    }

    void Request(string name)
    {
        if (!ready.TryAdd(name, null)) return;
        underWay++;
        Task.Run(() =>
        {
            PreparedModel? model = null;
            try { model = PreparedModel.Make(text, name, cache); }
            catch (FormatException fault) { Console.Error.WriteLine($"Model \"{name}\": {fault.Message}"); }
            finally { prepared.Enqueue((name, model)); }
        });
    }
}
