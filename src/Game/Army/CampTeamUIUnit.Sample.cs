/*
 * Builds a squad from plain numbers and draws the whole squad card from it, passing trips and
 * attributes on to the Show methods of the cards inside. ShowSample does so with seven members of
 * 1704, but only when the card has no parent, for a card inside another is filled by its owner.
 */
namespace Lamplight.Game.Army;

public sealed partial class CampTeamUIUnit : IHasSample
{
    const float Closed = 232, WithMissions = 788, WithDetails = 940, Add = 120;
    static readonly Colour Free = new(1, 1, 1, .22f);

    /// <summary>
    /// An output below 0 stands for no mission and makes misType -1; with any other the squad is on
    /// mission 17. The members are only the stamps 1 to members, with no actors made for them here.
    /// </summary>
    internal static ProjectTeamData Squad(int soldier, int members, float exp, ActionState state = ActionState.idle, int output = -1)
    {
        var team = new ProjectTeamData
        {
            soldierId = soldier, teamName = $"armyType_{soldier}", exp = exp, state = state, outputId = output, misType = output < 0 ? -1 : 17,
            attackLv = 2, hpLv = 1, actorDateStampList = [.. Enumerable.Range(1, members)],
        };
        team.InitBySoliderData();
        return team;
    }

    /// <summary>Without a team, the card that makes one.</summary>
    internal void Show(ProjectTeamData? team)
    {
        data = team;
        (addBut.Active, infoG.Active) = (team == null, team != null);
        var card = Get<Widget>()!;
        // If both folds are open, the missions decide the height.
        card.size.Y = addBut.size.Y = team == null ? Add : showMis ? WithMissions : showDeitail ? WithDetails : Closed;
        if (team == null) return;
        // The card grows from its centre, so the head moves up by half of the growth to stay at
        // the top: (788 - 232) / 2 = 278 with the missions open.
        infoG.Position = new Vector3(0, (card.size.Y - Closed) / 2, 0);
        (soldierIcon.sprite, teamName.text) = ("figure/" + team.soldierId % 1000, Text(team.teamName));
        stateTip.text = team.outputId > 0 ? $"{Text("soldierMisType_17")}: {Text(team.outputId.ToString())}" : Text(team.state == ActionState.idle ? "等待指令中" : team.state.ToString());
        stateTip.colour = team.InWork ? Tones.Amber : Tones.Good;
        for (var i = 0; i < helmets.Count; i++) helmets[i].colour = i < team.actorDateStampList.Count ? Colour.White : Free;
        actorNum.text = $"{team.actorDateStampList.Count}/{team.maxCrewNum}";
        (expV.text, expSlider.value) = ($"{team.exp:0}/{team.GetDefExp()}", team.exp / team.GetDefExp());
        attrList.Fill(SoldierAttrs.Of(team).Take(5), (AttrUnit unit, SoldierAttrs.Attr attr) => unit.FlashData(attr.Name, attr.Value, attr.Level));
        (showMisBut.Active, atOnceMisBut.Active) = (!team.InWork, team.InWork);
        (misG.Active, detailG.Active) = (showMis, showDeitail);
        // Each entry is type, output and experience. The output must have a row in the mission
        // card's own table of trips.
        if (showMis)
            missions.Fill([(15, -1, 90), (16, 94, 260), (17, 21, 520), (17, 22, 520), (17, 23, 520)], (CampTeamActionDetailUnit unit, (int Type, int Output, int Exp) trip) => unit.Show(trip.Type, trip.Output, trip.Exp, team));
        if (!showDeitail) return;
        chengNumUnit.Show(team);
        details.Fill(SoldierAttrs.Of(team).Take(4), (CampTeamAttrUnit unit, SoldierAttrs.Attr attr) => unit.Show(attr, team));
    }

    void IHasSample.ShowSample()
    {
        if (Parent == null) SampleRoom.Show(this, () => Show(Squad(1704, 7, 420)));
    }
}
