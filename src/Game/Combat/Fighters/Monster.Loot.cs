namespace Lamplight.Game.Combat;

// What the player gets for it.
public sealed partial class Monster
{
    const float UsualLoot = .2f; // the middle of the player's setting

    bool hasOutput;

    /// <summary>Coins from the dead, and something they still had in their pockets; the living drop either.</summary>
    public void CreateOuputAsDeath()
    {
        if (hasOutput || GameInfo.Instance.isOnlyTold || !MyTool.InHome || HomeFieldManager.InstanceOrNull is not { } home) return;
        hasOutput = true;
        var game = GameInfo.Instance;
        var worth = game.bloodCoinRate * game.settingData.monOutputRate / UsualLoot * data.GetDefHP();
        if (isZombie)
        {
            var bites = raider is { attackNum: > 0 } ? 1 + 0.05f * raider.attackNum : 1;
            home.SetOutputInHomeBattle(Ids.coinID, (int)(worth * (1.2f + 0.2f * game.R()) * 0.5f * bites), Position);
            if (!isScatter) DropMaterial(home);
        }
        else if (Chance.Roll(0.3f)) DropBelongings(home);
        else home.SetOutputInHomeBattle(Ids.coinID, (int)worth, Position);
    }

    /// <summary>Whoever was armed may have had some rounds left.</summary>
    void DropBelongings(HomeFieldManager home)
    {
        var rounds = GameInfo.Instance.weaponDefData.GetValueOrDefault(arm)?.bulletId ?? 0;
        var (thing, num) = rounds > 0 && Chance.Roll(0.5f) ? (rounds, Chance.Range(1, 2)) : (GetMonOutpuID(false), 1);
        home.SetOutputInHomeBattle(thing, num, Position);
        for (; num > 0; num--) ThrowToTurret(home, thing);
    }

    void ThrowToTurret(HomeFieldManager home, int thing)
    {
        var aside = Chance.InSphere();
        if (home.GetThing(thing, new Vector3(Position.X + aside.X, Position.Y + aside.Y + 1, 0)) is not { } piece) return;
        piece.Leap(5 * aside);
        piece.FlyToHero();
        piece.DoDestroyDelay(1.2f);
    }

    void DropMaterial(HomeFieldManager home)
    {
        var more = HomeBattle.Instance.lightShowType switch { 1 => 1.5f, 2 => 3, 3 => 4, _ => 1 };
        var isSample = Chance.Roll(MathF.Min(0.01f * data.level + 0.2f, 0.5f));
        var count = (int)(more * data.outputNum);
        if (count > 0) home.SetOutputInHomeBattle(isSample ? Ids.zombieClipID : GetMonOutpuID(isScatter), count, Position);
    }

    public int GetMonOutpuID(bool isScatter) => Chance.Pick(isScatter ? CommonLoot : Loot(data.matARate, data.matBRate));

    /// <summary>What people had in their pockets, in three classes: so many percent of the common one and of the better one.</summary>
    public static List<int> Loot(int common, int better)
    {
        var roll = Stage.Current.Chance.Range(0, 99);
        return roll < common ? CommonLoot : roll < common + better ? BetterLoot : BestLoot;
    }

    static List<int> CommonLoot => GameInfo.Instance.matOutputListA;
    static readonly List<int> BetterLoot = [40, 41, 42, 43], BestLoot = [30, 31, 32, 33];
}
