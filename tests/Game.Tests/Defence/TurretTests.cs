namespace Lamplight.Game.Tests.Defence;

/// <summary>The turret as players use it: guns come into service, fire, run out, are improved and mended.</summary>
public sealed class TurretTests
{
    static Battery Turret => GameInfo.Instance.battery!;

    static Monster Attacker(float x, int id = 500)
    {
        var monster = HomeBattle.Instance.CreateMon(id, true, 5)!;
        monster.Position = new Vector3(x, 30.2f, 5);
        return monster;
    }

    [Fact]
    public void The_main_gun_drives_off_a_lone_walker_and_pays_for_it()
    {
        using var play = Play.InBunker();
        play.Game.AddObjToWareHouse(Ids.bulletID, 50, true);
        var stock = play.Game.GetObjStoredNum(Ids.bulletID);
        var walker = Attacker(9);
        play.Run(20);
        Assert.True(!walker.Exists() || walker.isDead, $"still has {walker.data.curHp}");
        Assert.InRange(play.Game.GetObjStoredNum(Ids.bulletID), stock - 20, stock - 1);
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    [Fact]
    public void Who_is_driven_off_hears_the_gun_and_keeps_his_skin()
    {
        using var play = Play.InBunker();
        play.Game.AddObjToWareHouse(Ids.bulletID, 100, true);
        var stock = play.Game.GetObjStoredNum(Ids.bulletID);
        var (merchant, helper) = (Visitors.Instance.CreatClient(200, null)!, Visitors.Instance.CreatClient(200, null)!);
        merchant.mCrew.Add(helper);
        merchant.Position = helper.Position = new Vector3(6, 30.1f, 3);
        var whole = merchant.HP;
        Turret.DoDrived(merchant);
        play.Run(7);
        Assert.InRange(play.Game.GetObjStoredNum(Ids.bulletID), stock - 51, stock - 30);
        Assert.Equal(whole, merchant.HP);
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    /// <summary>These prepare the ground for others, or hurt only when they have rolled to the end.</summary>
    static readonly int[] Helpers = [15, 17, 19];

    /// <summary>Each kind, chosen and fed, does something to a crowd before the gate.</summary>
    [Fact]
    public void Every_gun_fires_and_hurts()
    {
        var idle = new List<int>();
        for (var kind = 0; kind < GunRack.Kinds; kind++)
        {
            using var play = Play.InBunker();
            var record = Turret.data.weaponDataDic[kind];
            play.Game.AddObjToWareHouse(record.bulletId, 50, true);
            Turret.data.isAuto = false;
            Turret.guns.DoActiveWeapon(kind);
            Turret.data.repairBattleList[0] = kind;
            Turret.guns.InitWeapons();
            HomeBattle.Instance.curWave = 0;
            play.Run(2); // until it is loaded
            var crowd = Enumerable.Range(0, 12).Select(i => Attacker(16 + i)).ToList();
            var whole = crowd.Sum(monster => monster.data.curHp);
            foreach (var gun in Turret.guns.GetWeapnListByWeaponId(kind)) gun.SetDorpPos(new Vector3(20, 30.2f, 5));
            Turret.fire.ActiveWeapon(kind);
            play.Run(14);
            if (crowd.Where(monster => monster.Exists()).Sum(monster => monster.data.curHp) >= whole) idle.Add(kind);
            Assert.Equal(0, play.Stage.Log.Faults);
        }
        Assert.Equal(Helpers, idle);
    }
}
