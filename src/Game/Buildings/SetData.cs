namespace Lamplight.Game.Buildings;

/// <summary>An extra that a factory or a greenhouse can buy, raise and switch on.</summary>
public sealed class SetData
{
    public int ID;
    public int buildingType = 1; // 1 greenhouse, 2 factory
    public int defCost = 1000, setpCost = 100;
    public int activeLevel;
    public int baseV = 10, stepV = 5;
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
}
