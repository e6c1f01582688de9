/*
 * Leads the battle panel from the first look at the field into the fight, and closes it at the
 * end. EnterBattle resets the panel and starts the routine Open, which shows the preparation page
 * or a countdown, waits until that page is closed and then raises both Battle.enterBattle and the
 * panel's own enterBattle. Buttons steer the routine only through shared state that it checks each
 * frame: reapairG.Active, Battle.enterBattle and the page's IsOpen. OverBattle may come at any
 * moment.
 */
namespace Lamplight.Game.Defence;

// From the first look at the field to the first wave, and the end.
public sealed partial class BatterBattlePanel
{
    const int Patience = 5;

    public Widget reapairG = null!; // "it begins in 5"
    public Label reapirCountDown = null!;
    public Button atOnceBattleBut = null!, repairBattleBut = null!;

    Routine? opening;

    static RepairBattlePanel? Preparation => RepairBattlePanel.InstanceOrNull;

    void PrepareOpening()
    {
        reapairG.Active = false;
        atOnceBattleBut.Click = () => Battle.enterBattle = true;
        repairBattleBut.Click = OnRepairBattle;
    }

    /// <summary>The picture has turned to the field.</summary>
    public void EnterBattle()
    {
        if (Turret is { } turret)
        {
            turret.TurnOnPower = true;
            turret.guns.InitAndFlashSC();
        }
        (enterBattle, isPaused) = (false, false);
        view.Active = true;
        ShowFightingParts(false);
        opening?.Stop();
        opening = Run(Open());
    }

    IEnumerable<Wait> Open()
    {
        FlashTotalMon(0);
        FlashWeaponUnits();
        InitTopUI();
        yield return RealSeconds(1);
        BackToNormalTimeScale(false);
        // Who has only the main gun has never chosen.
        if (Preparation is { } choice && !Battle.enterBattle && !repairBattleList.Exists(thing => thing > 0)) choice.FlashData();
        else if (Preparation != null)
        {
            Squads.FillPlaces();
            reapairG.Active = true;
            for (var left = Patience; left > 0 && reapairG.Active && !Battle.enterBattle; left--)
            {
                reapirCountDown.text = left.ToString();
                // Waits out one step of RealNow frame by frame, so that a button ends the
                // countdown on the next frame and not after the whole step.
                for (var until = Clock.RealNow + 1; Clock.RealNow < until && reapairG.Active && !Battle.enterBattle;) yield return NextFrame;
            }
        }
        reapairG.Active = false;
        while (Preparation is { IsOpen: true }) yield return NextFrame;
        Battle.enterBattle = true;
        BackToNormalTimeScale(true);
        ShowFightingParts(true);
        // Fills the bar a second time, because the preparation page may have changed
        // repairBattleList since the first.
        FlashWeaponUnits();
        FlashHelp();
        DefenceGround.InstanceOrNull?.ShowDefenceBase(true, false);
        InitAttackUIG();
        enterBattle = true;
    }

    void OnRepairBattle()
    {
        // Hiding the sign ends the countdown; the page opens in the same call, so Open finds it
        // open and waits instead of starting the fight.
        reapairG.Active = false;
        Preparation?.FlashData();
    }

    void ShowFightingParts(bool show)
    {
        topLine.Active = downG.Active = weaponG.Active = outputG.Active = teams.Active = show;
    }

    /// <summary>The fight is decided.</summary>
    public void OverBattle()
    {
        if (!view.Active) return;
        // A routine still waiting in Open would otherwise go on and set enterBattle again after
        // the end.
        opening?.Stop();
        ClearAction();
        (killNum, enterBattle, isPaused, isChoosing) = (0, false, false, false);
        Turret?.fire.inAimEnemy = false;
        lackPowerWin.OnClose();
        lackBulletWin.OnClose();
        monInfoWin.OnClose();
        Preparation?.OnExit();
        view.Active = false;
        if (!Game.isLost) Clock.Scale = 1;
        DefenceGround.InstanceOrNull?.CleanDefenceBase();
    }
}
