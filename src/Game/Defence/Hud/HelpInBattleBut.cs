namespace Lamplight.Game.Defence;

/// <summary>A neighbour who can be called into the battle, once for each promise.</summary>
public sealed class HelpInBattleBut : Script
{
    public Label tribeName = null!, helpInBattleCost = null!;
    public Sprite icon = null!;

    Tribe? curTribe;

    public bool CanHelp => curTribe is { data.helpInBattle: 1 };

    static int Coins => 200 * (GameInfo.Instance.battery?.data.level ?? 0) + 1000;
    public static Price Cost => Price.Coins(Coins);

    public void FlashData(int tribeId)
    {
        curTribe = TribeSystem.InstanceOrNull?.GetTibeByTribeId(tribeId);
        tribeName.key = icon.sprite = "tribe_" + tribeId;
        helpInBattleCost.text = Short(Coins);
        Object.Active = CanHelp;
    }

    /// <summary>They are on their way.</summary>
    public void OnActive() => curTribe?.OnHelpPlayerAttack();
}
