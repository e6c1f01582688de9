namespace Lamplight.Game.Buildings;

/// <summary>An extra that a factory or a greenhouse can be fitted with: a row of its table, and, copied, the one of a room.</summary>
public sealed class SetData
{
    // What the effect of each is a percentage of.
    public const int Practice = 70, Thrift = 71, Pace = 72; // in factories
    public const int Harvest = 73, Ease = 74; // in greenhouses

    /// <summary>It can't be raised above this one.</summary>
    public const int TopLevel = 4;

    public int ID;
    public int buildingType = 1; // 1 greenhouse, 2 factory
    public int defCost = 1000, setpCost = 100; // coins at level 0, and more for each level
    public int activeLevel; // of the room, from which on it can be bought
    public int baseV = 10, stepV = 5; // effect at level 0, and more for each level
    public int maxNum = 5;
    public int power;
    public int buildingStep;
    public int curLv = -1; // -1 not bought
    public bool isUsed;

    public SetData() { }

    /// <summary>The same extra, not bought.</summary>
    public SetData(SetData source) =>
        Records.Copy(source, this, except: [nameof(buildingStep), nameof(curLv), nameof(isUsed)]);

    public int GetUpgradeCost()
    {
        var cost = defCost + setpCost * curLv;
        return cost + 2 * buildingStep * cost;
    }

    public int GetCurEffectV() => baseV + stepV * curLv;

    /// <summary>How many percent more the room draws while this is in use.</summary>
    public int GetPowerRate() => (curLv + 1) * ID switch { Thrift => -10, Pace => 5, _ => 10 };
}
