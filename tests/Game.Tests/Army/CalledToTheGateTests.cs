/*
 * Plays raids on the bunker and checks which squads are called, where they stand and what they do
 * afterwards. A test builds a camp with squads, gives them patrols or errands, and then either
 * starts a raid or works a squad's card directly. The chosen squads are kept as date stamps in the
 * battery's repairBattleList, from index Squads.First on, and the panels and the defence places
 * show the same choice. Play.Run has to follow an order wherever soldiers walk or panels open
 * before the check.
 */
namespace Lamplight.Game.Tests.Army;

/// <summary>What a raid asks of squads that had other plans.</summary>
public sealed class CalledToTheGateTests
{
    [Fact]
    public void Squads_stand_ready_without_being_asked_and_a_patrol_goes_on_after_the_raid()
    {
        using var play = Play.InBunker(difficulty: 1);
        var camp = play.BuildCamp();
        var (idle, patrol, away) = (play.Squad(camp, 1703, 2), play.Squad(camp, 1703, 4), play.Squad(camp, 1704, 4));
        patrol.SendOnPatrol();
        Assert.True(Errands.Instance.OnStar(Errands.Instance.exploreTipDic.Keys.Single(errand => errand.ID == 2)));
        // Single also proves that the errand took just one of the two; the squad already on patrol
        // has to be left alone.
        var onErrand = new[] { patrol, away }.Single(team => team.misType == CrewMission.Errand);
        Assert.Same(away, onErrand);
        var places = play.Game.battery!.data.repairBattleList;
        // The stamp of a squad that is out is written in on purpose: the raid has to replace it by
        // squads that can come.
        places[Squads.First] = away.dateStamp; // chosen last time

        TimeSystem.Instance.curDay = 20.55f;
        HomeBattle.Instance.monDicListList = [[new() { [500] = 3 }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        play.Run(7);
        // The panel may have opened by itself during the run, so the button is only tapped if it
        // hasn't.
        if (!RepairBattlePanel.Instance.IsOpen) play.Stage.Tap(BatterBattlePanel.Instance.repairBattleBut);
        play.Run(1);
        // A place holds the squad's date stamp, and -1 if it is empty. Two of the three squads can
        // come, so two places stay empty.
        Assert.Equal([patrol.dateStamp, idle.dateStamp, -1, -1], places.Skip(Squads.First).Take(Squads.Count));
        Assert.Equal(2, RepairBattlePanel.Instance.soliderList.Count(place => place.choice != null));
        play.Stage.Tap(RepairBattlePanel.Instance.begianBattleBut);
        play.Run(3);
        play.Game.battery.SendBeforeTheGate(patrol);
        play.Run(5);
        Assert.All(patrol.GetTeamActor(), soldier => Assert.Equal(ActionState.fight, soldier.actionState));

        // Whoever is called back leaves his place to others, and can be given another.
        var place = DefenceGround.Instance.defenceBaseSignList[0];
        place.curTeam = patrol;
        play.Game.battery.CallToTheWall(patrol);
        Assert.True(place.IsFree);
        Assert.Contains(patrol, Squads.Waiting);

        // By hand a squad is put on the free place that is nearest, and from there on another one.
        while (BatterBattlePanel.Instance.monInfoWin is { IsOpen: true } cards) play.Stage.Tap(cards.closeBut);
        var eyeWas = -1f;
        // The left side is read before the assignment, so this compares the eye's last X with its
        // present one and ends once it stands still. Places on the screen are worked out from the
        // eye and would be wrong while it moves.
        play.RunUntil(() => eyeWas == (eyeWas = CamContrallor.Instance.Position.X), most: 20);
        var (input, screen) = (play.Stage.Input, play.Stage.Screen);
        var free = DefenceGround.Instance.defenceBaseSignList.OrderBy(other => MathF.Abs(Seen(other).X)).Take(2).ToArray(); // far from the edges, where the eye moves
        foreach (var wanted in free)
        {
            var seen = Seen(wanted);
            // Press, move and release are separated by short runs, so that the game sees each of
            // them in a step of its own.
            input.Press(screen.ToPixels(play.Stage.Widgets.PlaceOf(BatterBattlePanel.Instance.teams.Cells[1].Get<Widget>()!)!.Value.Middle));
            play.Run(.1f);
            input.Move(screen.ToPixels(new Vector2(seen.X + 10, seen.Y)));
            play.Run(.1f);
            input.Release(screen.ToPixels(new Vector2(seen.X + 10, seen.Y)));
            play.Run(.2f);
            // Comparing the whole list also proves, on the second turn, that the squad has left
            // its first place.
            Assert.Equal([wanted], DefenceGround.Instance.defenceBaseSignList.Where(other => other.curTeam == idle));
        }
        Assert.All(idle.GetTeamActor().OfType<Soldier>(), soldier => Assert.InRange(Vector3.Distance(soldier.attackIdlePos, free[^1].Position), 0, 3));

        // Whoever is still in the player's hand when the raid is over doesn't hang about in the next one.
        var card = BatterBattlePanel.Instance.teams.Cells[1].Get<SoldierUnitB>()!;
        // The press is never released, so the card is still being dragged when the raid ends.
        input.Press(screen.ToPixels(play.Stage.Widgets.PlaceOf(card.Get<Widget>()!)!.Value.Middle));
        input.Move(screen.ToPixels(default));
        play.Run(.1f);
        Assert.True(card.Get<DragToPlace>()!.dragged.Active);
        HomeBattle.Instance.GoHome();
        play.Run(5);
        Assert.False(card.Get<DragToPlace>()!.dragged.Active);
        Assert.Equal(CrewMission.Patrol, patrol.misType);
        Assert.InRange(patrol.workTime, 900, 1000);
        Assert.All(patrol.GetTeamActor(), soldier => Assert.Equal(ActionState.patrol, soldier.actionState));
        Assert.False(idle.InWork);
        play.HasNoFaults();

        // Where a place in the world appears in the coordinates of the widgets, seen through the
        // main eye.
        Vector3 Seen(DefenceBaseSign other) => play.Stage.Screen.ToUi(other.Position, play.Stage.Shown.MainEye!);
    }

    [Fact]
    public void A_squad_s_card_pushes_its_line_out_step_by_step_and_back_to_the_wall()
    {
        using var play = Play.InBunker();
        var squad = play.Squad(play.BuildCamp(), 1700, 6);
        var card = play.Stage.Resources.Make("Defence/Hud/SoldierUnitB", BatterBattlePanel.Instance.Object)!.Get<SoldierUnitB>()!;
        card.FlashData(squad);
        play.Run(.1f);
        // The click puts the squad at position 0 of the line; the loop below counts from there.
        card.Get<Button>()!.Click!();
        var line = Line();
        for (var position = 1; position <= Battery.FarthestLine; position++)
        {
            Assert.True(card.fightBut.Enabled!());
            card.fightBut.Click!();
            Assert.InRange(Line() - line, 5, 10); // nearer to whoever comes
            line = Line();
        }
        Assert.False(card.fightBut.Enabled!());
        // This takes one step more than the way out: the last one leads from position 0 back to
        // the wall, and with it the orders vanish from the card.
        for (var position = Battery.FarthestLine; position >= 0; position--)
        {
            Assert.True(card.orders.Active);
            card.backBut.Click!();
        }
        Assert.False(card.orders.Active);
        Assert.True(Line() < 0); // beside the guns

        // The average of the places they are told to stand on, not of where they are, so no time
        // has to pass for them to walk there.
        float Line() => squad.GetTeamActor().OfType<Soldier>().Average(soldier => soldier.attackIdlePos.X);
    }

    /// <summary>Who was chosen last time may be far away tonight: nobody can be called to the gate from there.</summary>
    [Fact]
    public void A_squad_on_an_errand_isn_t_offered_in_a_raid()
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        var away = play.Squad(play.BuildCamp(), 1704, 4);
        play.Game.battery!.data.repairBattleList[Squads.First] = away.dateStamp;
        Assert.Equal([away], Squads.Chosen);
        Assert.True(Errands.Instance.OnStar(Errands.Instance.exploreTipDic.Keys.Single(errand => errand.ID == 2)));
        // Filling the places again drops a squad that has left since it was chosen. Nobody else is
        // there to follow, so none is chosen.
        Squads.FillPlaces();
        Assert.Empty(Squads.Chosen);
    }
}
