namespace Lamplight.Game.Tests.Combat;

/// <summary>A turret with the guns that a test wants to see at work.</summary>
static class Gunnery
{
    const int Rounds = 1000;

    /// <summary>A battle with these guns, which fire by themselves; a kind that is named twice stands there twice.</summary>
    public static Play Armed(int[] kinds, int seed = 1, Action<WeaponData>? improve = null)
    {
        var play = Play.InBunker(seed: seed).FightAtOnce();
        var turret = play.Game.battery!;
        play.Game.powerStation?.AddOrSubCapcity(1_000_000);
        turret.turnOnPower = true;
        foreach (var kind in kinds.Distinct())
        {
            var record = turret.data.weaponDataDic[kind];
            play.Game.AddObjToWareHouse(record.bulletId, Rounds, true);
            turret.guns.DoActiveWeapon(kind);
            (record.isAuto, record.curWeaponNum) = (true, kinds.Count(other => other == kind));
            improve?.Invoke(record);
        }
        for (var place = 0; place < GunRack.ChosenKinds; place++) turret.data.repairBattleList[place] = place < kinds.Length ? kinds[place] : -1;
        turret.guns.InitWeapons();
        HomeBattle.Instance.curWave = 0;
        play.Run(2);
        return play;
    }

    /// <summary>One more of this kind, somewhere between here and there.</summary>
    public static Monster? Send(this Play play, int enemy, float from, float to) =>
        HomeBattle.Instance.CreateMon(enemy, true, play.Stage.Chance.Range(from, to), Altitude.Field, play.Stage.Chance.Range(0f, 10));
}
