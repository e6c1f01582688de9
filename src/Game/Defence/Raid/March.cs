namespace Lamplight.Game.Defence;

/// <summary>People from the wasteland who have counted the bunker's windows come for what is behind them, also when the game was left meanwhile.</summary>
public sealed class March : Visit
{
    public override int CurType => 69;

    /// <summary>They come often, and never do the same thing first.</summary>
    static readonly string[] Rumours = ["附近发现不明身份的团伙在活动！！", "march_asks", "march_paces", "march_admires", "march_draws_lots"];

    /// <summary>The rumour; whether anything comes of it is left to chance, or <paramref name="isCertain"/>.</summary>
    public static void Warn(bool isCertain)
    {
        var stage = Stage.Current;
        var rumour = stage.Chance.Pick(Rumours);
        GUItool.SetInfoMessage(rumour, true);
        stage.Messages.Send(Notices.waringLine, Text(rumour));
        if (isCertain || stage.Chance.Roll(.5f)) BeginForSure<March>();
    }

    protected override IEnumerable<Wait> Come()
    {
        yield return Seconds(2);
        while (!Game.InHome) yield return Seconds(1);
        if (HomeBattle.Instance.IsFought) yield break;
        Game.battery?.battle.ShowWarring();
        yield return Seconds(3);
        Notices.ShowLine(Text("有敌人入侵。请做好战斗准备!!"));
        Home.ShutDoorsBeforeAttack();
        yield return Seconds(3);
        HomeBattle.Instance.AttackPlayerHome(waves: 1, WaveMakeup.WildTribe, isWildMon: true, gangs: null);
    }
}
