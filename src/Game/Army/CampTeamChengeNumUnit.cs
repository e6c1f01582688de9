/*
 * Shows who is in a squad, what they are worth and the kit they need, and lets the player add,
 * remove or disband them. Start wires the buttons once with lambdas that read team and building
 * when asked, so they follow whichever squad FlashData stored last. Changed tells the owner that
 * the squad is different now; this unit doesn't redraw itself.
 */
namespace Lamplight.Game.Army;

/// <summary>Who is in a squad, what he is worth and costs a day, and the way in and out.</summary>
public sealed class CampTeamChengeNumUnit : Script
{
    public Label actorNum = null!, idleActorNum = null!, names = null!, matANum = null!, matBNum = null!;
    public Sprite matAIcon = null!, matBIcon = null!;
    public Button addActorBut = null!, subActorBut = null!, fireBut = null!;
    public SoldierWorth worth = null!;
    public ProjectTeamData? team;
    public Building? building;

    /// <summary>Somebody came or went.</summary>
    public Action? Changed;

    protected override void Start()
    {
        new SquadButtons(addActorBut, subActorBut, () => team, () => building as Camp, () => Changed?.Invoke());
        fireBut.Click = () => SquadButtons.Ask("army_disband_ask", OnFire);
        // The pattern fails for null as well, so without a squad the button is disabled too.
        fireBut.Enabled = () => team is { InWork: false };
        fireBut.Why = () => Text("队伍在执行任务中，无法调整人员");
    }

    public void FlashData(ProjectTeamData team, Building building)
    {
        (this.team, this.building) = (team, building);
        (actorNum.text, idleActorNum.text) = ($"{team.actorDateStampList.Count}/{team.maxCrewNum}", Muster.IdleOf(building));
        names.text = string.Join(", ", team.GetTeamActor().Select(member => Text(member.data.actorName)));
        worth.Show(GameInfo.Instance.soldierDefData[team.soldierId % 1000], team);
        SquadButtons.ShowKit(Muster.Kit(team), (matAIcon, matANum), (matBIcon, matBNum));
    }

    /// <summary>
    /// Reached from the button by way of SquadButtons.Ask. Without a squad, or in a building that
    /// isn't a Camp, nothing is disbanded and Changed isn't raised.
    /// </summary>
    public void OnFire()
    {
        if (team == null || building is not Camp camp) return;
        Muster.Disband(team, camp);
        Changed?.Invoke();
    }
}
