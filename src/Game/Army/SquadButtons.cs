/*
 * Wires the two buttons that change a squad's headcount, for any window that can supply a squad
 * and a camp. Both are asked for through functions at each use, so the window may switch squads
 * without wiring again. Muster decides and carries out the change, and the window's own callback
 * runs only when Muster reports success.
 */
namespace Lamplight.Game.Army;

/// <summary>"One more" and "one fewer", as they work wherever a squad is shown.</summary>
sealed class SquadButtons
{
    readonly Func<ProjectTeamData?> team;
    readonly Func<Camp?> camp;
    readonly Action changed;

    public SquadButtons(Button add, Button sub, Func<ProjectTeamData?> team, Func<Camp?> camp, Action changed)
    {
        (this.team, this.camp, this.changed) = (team, camp, changed);
        (add.Click, sub.Click) = (OnAdd, OnSub);
        add.Enabled = () => WhyNotAdd == "";
        add.Why = () => WhyNotAdd;
        // If Muster has no objection, only the kit can be lacking, so the way leads to the missing
        // material; otherwise it leads to more people.
        add.Lead = () => team() is { } squad && camp() is { } home
            && (Muster.WhyNoMore(squad, home) == null ? Muster.Kit(squad).LeadToLacking() : LeadToPeople(home));
        sub.Enabled = () => team() is { InWork: false };
        sub.Why = () => Text("队伍在执行任务中，无法调整人员");
    }

    /// <summary>
    /// An empty text means that one more can be added, since Enabled compares with it. Without a
    /// squad or camp a single space is returned, which keeps the button off without giving a
    /// reason.
    /// </summary>
    string WhyNotAdd =>
        team() is not { } squad || camp() is not { } home
            ? " "
            : Muster.WhyNoMore(squad, home) is { } why ? Text(why) : Muster.Kit(squad).WhyInShort();

    static bool LeadToPeople(Camp home)
    {
        // With somebody idle the obstacle is something other than people, and calling for more
        // wouldn't help.
        if (Muster.Idle(home) > 0) return false;
        CampPanelB.InstanceOrNull?.OnCallAdim();
        return true;
    }

    void OnAdd()
    {
        if (team() is { } squad && camp() is { } home && Muster.Add(squad, home)) changed();
    }

    /// <summary>The last one turns off the light, and is asked first.</summary>
    void OnSub()
    {
        if (team() is not { } squad || camp() is not { } home) return;
        // Taking away the last member ends the squad, so only a count of 1 asks first. The answer
        // acts on the squad and camp held at the time of the click, even if the window has moved
        // on.
        if (squad.actorDateStampList.Count == 1) Ask("人员数量清零后，战队将消失", () => Sub(squad, home));
        else Sub(squad, home);
    }

    /// <summary>Before a squad is gone for good.</summary>
    public static void Ask(string question, Action yes)
    {
        if (WarringPanel.InstanceOrNull is { } panel) panel.warringWin.FlashData(Text(question), yes);
        else yes();
    }

    void Sub(ProjectTeamData squad, Camp home)
    {
        if (Muster.Remove(squad, home)) changed();
    }

    /// <summary>What it costs, each part beside what there is of it.</summary>
    public static void ShowKit(Price kit, params (Sprite Icon, Label Num)[] places)
    {
        for (var i = 0; i < places.Length; i++)
        {
            var (icon, num) = places[i];
            icon.Object.Parent!.Active = i < kit.Parts.Count;
            // Goes on instead of stopping, because the remaining places have to be hidden too: a
            // kit of one part in two places hides the second.
            if (i >= kit.Parts.Count) continue;
            var part = kit.Parts[i];
            (icon.sprite, num.text, num.colour) = (part.Id.ToString(), $"{part.Stock}/{part.Num}", part.IsThere ? Tones.Text : Tones.Bad);
        }
    }
}
