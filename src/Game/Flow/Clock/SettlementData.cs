/*
 * Pairs a kind of pay with a sum; TimeSystem writes these bills anew and totals those marked
 * isPay.
 */
namespace Lamplight.Game.Flow;

/// <summary>One bill of the week, and whom it is for.</summary>
public sealed class SettlementData
{
    public int payType;
    public int payNum;
    public bool isPay = true;
    public ActorData? actorData;
    public Tribe? tribe;
    public ProjectTeamData? team;

    public SettlementData() { }

    public SettlementData(int payType, int payNum) => (this.payType, this.payNum) = (payType, payNum);

    /// <summary>
    /// The wage is copied here, so later days show only after InitSettlementDataList has run again.
    /// </summary>
    public SettlementData(ActorData actor) : this(4, actor.weekSalary) => actorData = actor;

    public SettlementData(Tribe tribe) : this(5, tribe.data.saleMatCost) => this.tribe = tribe;

    public SettlementData(ProjectTeamData crew) : this(crew.type, crew.GetTotalSalary()) => team = crew;
}
