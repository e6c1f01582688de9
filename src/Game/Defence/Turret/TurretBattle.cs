namespace Lamplight.Game.Defence;

/// <summary>What a battle does to the bunker around the turret: the alarm, the waves called out, and the quiet after it.</summary>
public sealed class TurretBattle : Script
{
    const float SilenceLasts = 7;

    Battery Turret => Get<Battery>()!;
    static HomeFieldManager? Home => HomeFieldManager.InstanceOrNull;

    public void ShowWarring()
    {
        Home?.PlayBgAudio(false);
        MyTool.SetAudio(Audio.warwarring2, isLoop: true, interval: 3)?.Get<Sound>()?.volume = 0.7f;
        foreach (var room in Home?.GetActivedBuildingList() ?? []) room.ShowWarwarring(false);
    }

    /// <summary>Calls out a wave, counted from 0. Soldiers who are still here have learnt something.</summary>
    public void FlashWave(int curWave, int maxWave)
    {
        Notices.ShowTip($"{Text("波次")}{Text("：")}{curWave + 1}/{maxWave}");
        foreach (var team in Turret.soliderList.Where(soldier => soldier.Exists()).Select(soldier => soldier.team)
            .OfType<ProjectTeamData>().Distinct())
        {
            team.exp += team.GetAddedExpVByBattle();
        }
    }

    public void OverBattle()
    {
        Turret.InBattleMode = false;
        Turret.fire.CancelAimObj();
        Turret.SoliderBack();
        foreach (var gun in Turret.guns.activedWeaponList) gun.Reset();
        Home?.PlayHomeMusicAfter(SilenceLasts);
        Run(FlashbuildingLights());
    }

    /// <summary>The lamps flicker, room by room; the switches stay as they are, and whoever queues in a shop isn't sent away.</summary>
    IEnumerable<Wait> FlashbuildingLights()
    {
        foreach (var room in Home?.GetAllBuilding() ?? [])
        {
            if (!room.Exists() || !room.turnOnPower) continue;
            room.Light(false);
            yield return NextFrame;
            if (!room.Exists()) continue;
            room.Light(room.turnOnPower);
            MyTool.HearAt("lampsOn", room.Position);
        }
    }
}
