namespace Lamplight.Game.Tribes;

/// <summary>
/// A tribe has declared war. It gathers for some minutes, which is time to load the guns, and then it comes, also when the
/// game was left meanwhile.
/// </summary>
public sealed class TribeMarch : Visit
{
    const int Kind = 64;

    public override int CurType => Kind;

    public static bool IsComing(Tribe tribe) => RandomSystem.Instance.AllComing.Any(march => march.curType == Kind && march.tribeId == tribe.ID);

    public static void Begin(Tribe tribe)
    {
        GUItool.SetInfoMessage(tribe.People + Text("对我们进行了宣战！战争很快就会到来"), true);
        RandomSystem.Instance.Expect(new RandomEvent { curType = Kind, tribeId = tribe.ID, delayTime = Game.attackRepairInterval });
    }

    public override InfoTipData Announce(RandomEvent coming) =>
        new(coming.tribe?.People + Text("对我们进行了宣战"), true, coming.delayTime + 10) { type = infoTipType.warWarning };

    protected override IEnumerable<Wait> Come()
    {
        var tribe = coming!.tribe!;
        MyTool.SetAudio(Audio.warwarring2);
        Tell("对我们进行了宣战！战争很快就会到来");
        yield return Seconds(5);
        Tell(" 大军正在飞速行军！！");
        Game.battery?.battle.ShowWarring();
        yield return Seconds(5);
        Tell(" 大军马上就到了。请做好战斗准备！！");
        Home.ShutDoorsBeforeAttack();
        yield return Seconds(3);
        yield return Until(() => Game.InHome && !HomeBattle.Instance.IsTaken);
        // From here on the battle counts as fought: whoever leaves the game in it begins before it.
        var isOver = false;
        HomeBattle.Instance.Ended += End;
        HomeBattle.Instance.AttackPlayerHome(waves: 1, tribe.ID, isWildMon: false, gangs: null);
        yield return Until(() => isOver);

        void Tell(string key) => Notices.ShowTip(tribe.People + Text(key));

        void End(bool isWin)
        {
            HomeBattle.Instance.Ended -= End;
            isOver = true;
            tribe.WarCleaning(!isWin);
        }
    }
}
