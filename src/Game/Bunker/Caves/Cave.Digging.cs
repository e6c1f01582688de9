/*
 * Runs a dig from the crew's arrival to the open cave, and keeps the cave's looks and its saved
 * state in step. OnDrageByTeam starts a routine that breaks stone, clears the rubble, sends the
 * crew home and hands out the find. Only then does ActiveCave open the cave and save the game.
 * CancelMine takes the ore out of a cave later on.
 */
namespace Lamplight.Game.Bunker;

// A crew digs the cave open.
public sealed partial class Cave
{
    const int DigTime = 10, RubbleGoes = 7;

    public void OnDrageByTeam(ProjectTeamData team) => Run(DrageCaveAction(team));

    IEnumerable<Wait> DrageCaveAction(ProjectTeamData team)
    {
        // ActiveCaveWin sends no crew to a cave with this flag, so it stays set until the digging
        // is done.
        inDrag = true;
        OnShowCanBuildingState(false);
        team.workTime = DigTime;
        var bar = MainUIPanel.InstanceOrNull?.CrateCaveActionMood(this);
        bar?.ShowActionMood(Mood.repair, DigTime);
        yield return NextFrame;

        foreach (var member in team.GetTeamActor()) ProjectTeamManager.PlaceAt(member, GetRandomPos(), GetRandomPos());
        yield return NextFrame;

        // One turn a second: at 10, 9, 8 and 7 stone breaks, and from 6 down to 1 the rubble is
        // gone.
        for (var left = DigTime; left > 0; left--)
        {
            if (left < RubbleGoes) ShowWithoutRubble();
            else ShowBreakingStone(GetRandomPos());
            yield return Seconds(1);
        }

        if (bar.Exists()) bar.DoDestroy();
        ProjectTeamManager.InstanceOrNull?.GoBackHouse(team);
        inDrag = false;
        Deeds.Tell(Deed.DugCave);
        // Comes before ActiveCave, so a door found here has set isLock, and goods are in the
        // warehouse, by the time the game is saved.
        ShowFind();
        ActiveCave();
        if (hasMine) Deeds.Tell(Deed.FoundOre);
    }

    /// <summary>The old town has left something everywhere. Where few rooms fit, it pays for the next hole.</summary>
    void ShowFind()
    {
        if (BearsOre) return; // everybody can see what there is
        if (Old is { } old)
        {
            FindDoor(old);
            return;
        }
        // The index picks one of three finds, the same each time: for cave 20, 20 % 3 = 2 gives 12
        // of mineA.
        var (thing, count) = IsForPower ? (Ids.mineA, 25) : Finds[index % Finds.Length];
        GameInfo.Instance.AddObjToWareHouse(thing, count, true);
        HomeFieldManager.Instance.ShowFlyGetedMat(thing, count, Position + Vector3.UnitY, inBattle: false);
        InfoTipManager.Tell(string.Format(Text("dig_find"), GUItool.Amount(thing, count)), infoTipType.gather, place: Position);
    }

    static readonly (int Thing, int Count)[] Finds = [(Ids.mineB, 10), (Ids.woodId, 12), (Ids.mineA, 12)];

    void ShowWithoutRubble()
    {
        // The dig calls this each second of its second half; the check lets the sound and the new
        // walls come only once.
        if (rocks is not { Active: true }) return;
        rocks.Active = false;
        MyTool.HearAt("stonefall", Position);
        ShowWalls();
    }

    /// <summary>The cave is open from now on.</summary>
    public void ActiveCave()
    {
        Open();
        ArchiveInfo.InstanceOrNull?.SaveCurArchive(ArchiveInfo.Running);
    }

    /// <summary>
    /// Changes and saves the cave alone; ActiveCave adds the save of the whole game.
    /// </summary>
    void Open()
    {
        isActive = true;
        SaveData();
        rocks?.Active = false;
        dirty?.Active = true;
        ShowWalls();
    }

    /// <summary>The mine is worked out, or something was built in its place.</summary>
    public void CancelMine()
    {
        // A second call finds no mine and changes nothing.
        if (!hasMine) return;
        hasMine = false;
        SaveData();
        ShowWalls();
    }

    /// <summary>Stone breaks where somebody strikes.</summary>
    public void OnDraging(Client client) => ShowBreakingStone(client.Position);

    void ShowBreakingStone(Vector3 at)
    {
        var dust = new SceneObject("fx_StoneDestroyA", Object) { WorldPosition = at };
        dust.Add(new Effect { use = dust.Name });
        dust.Destroy(after: 3);
        MyTool.HearAt("gatherMine", at);
    }
}
