namespace Lamplight.Game.Flow;

/// <summary>Bubbles that explain something the first time it happens. Each saved game knows what has been seen.</summary>
public sealed class Guides : Manager<Guides>
{
    const string SeenKey = "guidKey";

    public List<int> guidList = []; // bubbles already shown

    static GameInfo Game => GameInfo.Instance;

    public void Load()
    {
        guidList.Clear();
        foreach (var piece in Stage.Store.Text(SeenKey).Split(','))
            if (int.TryParse(piece, out var id)) guidList.Add(id);
    }

    public void MarkSeen(int guidId)
    {
        if (!guidList.Contains(guidId)) guidList.Add(guidId);
        Stage.Store.Set(SeenKey, string.Concat(guidList.Select(id => $",{id}")));
    }

    /// <summary>Something happened that may want explaining, as soon as somebody is there to see it.</summary>
    public void Show(GuidType type)
    {
        if (Game.InHome && FirstUnseen(guide => guide.guidType == (int)type) is { } guide) GuidPanel.InstanceOrNull?.FlashData(guide);
    }

    /// <summary>Something was tapped that explains itself, or that an open bubble points at.</summary>
    public void Show(SceneObject trigeObj)
    {
        if (GuidPanel.InstanceOrNull is not { } panel) return;
        if (FirstUnseen(guide => guide.trigeObj.Contains(trigeObj.Name)) is { } guide) panel.FlashData(guide);
        else panel.JudgePoint(trigeObj);
    }

    GuidData? FirstUnseen(Predicate<GuidData> fits) =>
        Game.guidDefData.Values.FirstOrDefault(guide => !guidList.Contains(guide.ID) && fits(guide));
}
