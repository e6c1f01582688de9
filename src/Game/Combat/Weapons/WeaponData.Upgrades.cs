namespace Lamplight.Game.Combat;

// What its attributes cost, and how research lets them rise.
public sealed partial class WeaponData
{
    /// <summary>What can be improved of this kind, by number; last of all one more gun, where there is room for several.</summary>
    public List<int> GetUpgradeAttrList()
    {
        var numbers = WeaponAttribute.All.Where(attribute => attribute.Step(this) > 0).Select(attribute => attribute.Number).ToList();
        if (maxWeaponNum > 1) numbers.Add(WeaponAttribute.AnotherGun);
        return numbers;
    }

    /// <summary>The price of the next level. Attributes with many levels become dearer more slowly.</summary>
    public int GetUpgradeCost(int attrType, bool byCoin)
    {
        var attribute = WeaponAttribute.Of(attrType);
        var level = attribute?.Level(this) ?? attackLv;
        var share = !byCoin ? 1 : (attribute?.Cap(this) ?? 0) switch { <= 10 => 1, <= 19 => 2, _ => 3 };
        var (cost, step) = byCoin ? (baseCost, stepCost) : (baseBCost, stepBCost);
        for (var i = 1; i <= level; i++) cost += i * step / share;
        return cost;
    }

    /// <summary>What the next gun of this kind costs, in pieces of <see cref="addNumMatId"/>.</summary>
    public int GetAddWeaponNumCost() => addNumCost * (curWeaponNum <= 0 ? 2 : 2 + curWeaponNum * (curWeaponNum - 1) / 2);

    /// <summary>Research lets an attribute rise up to this level. What was allowed before stays allowed.</summary>
    public void ActiveStrongAttr(int attrType, int maxLv)
    {
        if (WeaponAttribute.Of(attrType) is not { } attribute) return;
        ref var cap = ref attribute.Cap(this);
        cap = Math.Max(cap, maxLv);
    }
}
