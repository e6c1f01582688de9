namespace Lamplight.Game.World;

/// <summary>One kind of soldier, what he could become, and what that takes.</summary>
public sealed class WorldSolderUpgradeUnit : Script
{
    public Sprite icon = null!, next = null!, need = null!;
    public Label soldierName = null!, num = null!, worth = null!, exp = null!, needNum = null!;
    public SceneObject ladder = null!;
    public Button upgradeBut = null!;

    /// <summary>The next number is the next better kind; some kinds end their ladder.</summary>
    static ItemData? NextOf(int soldier) => SoldierKinds.Of(soldier) is { exp: > 0 } && SoldierKinds.Of(soldier + 1) != null
        ? GameInfo.Instance.itemDefData.GetValueOrDefault(soldier + 1)
        : null;

    /// <summary>An army with this experience could promote him, given the tools.</summary>
    public static bool HasLearnt(int soldier, float exp) => NextOf(soldier) != null && exp >= SoldierKinds.Of(soldier)!.exp;

    /// <summary>Empty when one of them can be promoted now.</summary>
    public static string WhyNot(int soldier, WorldArmyData army, DealSide store) =>
        NextOf(soldier) is not { } next ? Text("已达最高等级")
        : army.exp < SoldierKinds.Of(soldier)!.exp ? Text("积累更多军团经验可升级士兵")
        : store.Things.GetValueOrDefault(next.matB) < next.matBNum ? Text("据点缺少升级所需必要物件！")
        : "";

    public void FlashData(int soldierId, int soldierNum, WorldArmyData army, DealSide store, Action upgrade)
    {
        var (kind, better) = (SoldierKinds.Of(soldierId)!, NextOf(soldierId));
        (icon.sprite, soldierName.text, num.text) = (ChoiceItemForGarrisonUnit.PictureOf(soldierId), GUItool.NameOf(soldierId), $"x{soldierNum}");
        worth.text = $"{Text("map_attack")} {kind.GetDefAttack()}" + (better == null ? "" : $" > {SoldierKinds.Of(soldierId + 1)!.GetDefAttack()}");
        ladder.Active = better != null;
        (upgradeBut.Click, upgradeBut.Enabled, upgradeBut.Why) =
            (upgrade, () => WhyNot(soldierId, army, store) == "", () => WhyNot(soldierId, army, store));
        if (better == null) return;
        (next.sprite, exp.text) = (ChoiceItemForGarrisonUnit.PictureOf(soldierId + 1), $"{army.exp:0}/{kind.exp}");
        exp.colour = army.exp >= kind.exp ? Tones.Good : Tones.Bad;
        var stored = store.Things.GetValueOrDefault(better.matB);
        (need.sprite, needNum.text, needNum.colour) =
            (better.matB.ToString(), $"{stored}/{better.matBNum}", stored >= better.matBNum ? Tones.Good : Tones.Bad);
    }
}
