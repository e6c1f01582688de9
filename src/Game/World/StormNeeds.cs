namespace Lamplight.Game.World;

/// <summary>How much more people out in the country breathe, eat and heal with while a storm stands over them.</summary>
public static class StormNeeds
{
    static readonly Dictionary<Disaster, (float Food, float Drug, float Oxygen)> More = new()
    {
        [Disaster.inWind] = (1.1f, 1.2f, 1.1f), [Disaster.inRain] = (1.1f, 1.3f, 1.3f), [Disaster.inFlash] = (1.1f, 1.1f, 1.2f),
        [Disaster.inSGS] = (1.1f, 1.2f, 1.5f), [Disaster.inFog] = (1.1f, 1.1f, 1.1f), [Disaster.inDry] = (1.1f, 1.4f, 1.2f),
    };

    /// <summary>1 in fair weather.</summary>
    public static float Rate(Disaster weather, int supply) =>
        !More.TryGetValue(weather, out var more) ? 1 : supply == Ids.coinID ? more.Oxygen : IsMedicine(supply) ? more.Drug : more.Food;

    static bool IsMedicine(int supply) => GameInfo.Instance.itemDefData.TryGetValue(supply, out var item) && item.drugPoint >= 1;

    /// <summary>"Field rations +10%"</summary>
    public static string Words(string name, Disaster weather, int supply) =>
        Rate(weather, supply) is > 1 and var rate ? $"{name} +{(rate - 1) * 100:0}%" : name;
}
