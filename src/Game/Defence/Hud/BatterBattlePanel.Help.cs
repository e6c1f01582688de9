namespace Lamplight.Game.Defence;

// Neighbours who come when they are called. The flag shows only while somebody has promised to.
public sealed partial class BatterBattlePanel
{
    public Button helpBut = null!;
    public Widget helpG = null!;
    public List<HelpInBattleBut> helpInBattleBut = [];

    void PrepareHelp()
    {
        helpBut.Click = () => helpG.Active = !helpG.Active;
        for (var i = 0; i < helpInBattleBut.Count; i++)
        {
            var tribe = i;
            helpInBattleBut[i].Get<Button>()!.Click = () => OnAskHelp(tribe);
        }
    }

    void FlashHelp()
    {
        helpG.Active = false;
        for (var i = 0; i < helpInBattleBut.Count; i++) helpInBattleBut[i].FlashData(i);
        helpBut.Active = helpInBattleBut.Exists(tribe => tribe.CanHelp);
    }

    /// <summary>Neighbours who have promised it send twenty people, once.</summary>
    public void OnAskHelp(int tribeId)
    {
        if (Turret is not { } turret || !HelpInBattleBut.Cost.Ask()) return;
        HelpInBattleBut.Cost.Pay();
        turret.OnSendHelpSoldier(tribeId);
        helpInBattleBut[tribeId].OnActive();
        FlashHelp();
    }
}
