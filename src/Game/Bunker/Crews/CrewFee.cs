namespace Lamplight.Game.Bunker;

/// <summary>
/// What the next crew asks for a job that is paid in coins. Who lacks them is trusted once by each crew: it goes to work all the
/// same, for half as much again, and wants it on payday.
/// </summary>
/// <param name="worth">What a crew asks that has nothing to wait for.</param>
/// <param name="kind">What such a crew is called on payday, as in <see cref="TimeSystem.typeDic"/>.</param>
/// <param name="spared">Who would leave other work for it; else it is the next idle one.</param>
public sealed class CrewFee(int worth, int kind, ProjectTeamData? spared = null)
{
    readonly ProjectTeamData? crew = spared ?? ProjectTeamManager.InstanceOrNull?.NextTeam();

    Price AtOnce => Price.Coins(crew?.Ask(worth) ?? worth);

    public bool CanPay => AtOnce.CanPay();
    public bool IsOnCredit => !CanPay && crew is { curExpense: 0 };
    public int Coins => IsOnCredit ? crew!.Ask(worth, paydays: 1) : AtOnce.Parts[0].Num;

    /// <summary>"1200", or "IOU 1800".</summary>
    public string Words => IsOnCredit ? string.Format(Text("crew_credit"), Coins) : Coins.ToString();

    /// <summary>What there is to know about it; most prices speak for themselves.</summary>
    public string Tip => IsOnCredit ? string.Format(Text("crew_credit_tip"), Coins) : crew is { debitNum: > 0 } ? Text("crew_dearer") : "";

    /// <summary>Why nobody comes, neither for coins nor for a promise; empty when somebody does.</summary>
    public string Why =>
        crew == null ? Text(ProjectTeamManager.InstanceOrNull?.ObstacleForCrew()) : CanPay || IsOnCredit ? "" : Text("crew_wants_pay");

    /// <summary>To what keeps the crews busy, or to the one that waits for its last pay.</summary>
    public bool LeadOn()
    {
        if (crew == null) return ProjectTeamManager.Instance.LeadToCrew();
        if (Why.Length > 0) MainUIPanel.InstanceOrNull?.ShowPayActorOrTeamWin(null, crew);
        return Why.Length > 0;
    }

    /// <summary>Whether somebody comes; if not, the player hears why.</summary>
    public bool Ask()
    {
        if (Why.Length > 0) Notices.ShowLine(Why);
        return Why.Length == 0;
    }

    /// <summary>A crew has set out. It takes the coins along, or the player's word.</summary>
    public int Pay(ProjectTeamData crew)
    {
        var coins = Coins;
        if (!IsOnCredit)
        {
            AtOnce.Pay();
            return coins;
        }
        crew.type = kind;
        TimeSystem.Instance.DoAccountByTeam(crew, coins);
        Notices.ShowTip(string.Format(Text("crew_trusts"), Text(crew.teamName), coins));
        return coins;
    }
}
