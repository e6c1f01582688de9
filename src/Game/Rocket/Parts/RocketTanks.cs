namespace Lamplight.Game.Rocket;

/// <summary>The three tanks of the Ember. The emptiest one counts.</summary>
public sealed class RocketTanks : RocketPart
{
    public static readonly IReadOnlyList<int> Fuels = [1401, 1400, 1402]; // what each of them takes
    public static readonly IReadOnlyList<int> Sizes = [2000, 1500, 1000];

    static GameInfo Game => GameInfo.Instance;

    public override void LoadCurData()
    {
        base.LoadCurData();
        while (data.fuelCapcityList.Count < Sizes.Count) data.fuelCapcityList.Add(0);
    }

    public int Held(int tank) => data.fuelCapcityList.ElementAtOrDefault(tank);

    public int Free(int tank) => Math.Max(0, Sizes[tank] - Held(tank));

    public float GetFuelRate() => MathF.Min(1, Sizes.Select((size, tank) => Held(tank) / (float)size).Min());

    /// <summary>Pumps in fuel from the warehouse; what doesn't fit stays there.</summary>
    public int Fill(int tank, int num)
    {
        num = Math.Min(num, Math.Min(Free(tank), Game.GetObjStoredNum(Fuels[tank])));
        if (num <= 0) return 0;
        Game.SubObjFormWareHouse(Fuels[tank], num);
        data.fuelCapcityList[tank] += num;
        needSave = true;
        return num;
    }

    /// <summary>The engine takes its fuel, or what is left of it.</summary>
    public void Burn(IReadOnlyList<int> fuel)
    {
        for (var tank = 0; tank < fuel.Count; tank++) data.fuelCapcityList[tank] = Math.Max(0, Held(tank) - fuel[tank]);
        needSave = true;
    }
}
