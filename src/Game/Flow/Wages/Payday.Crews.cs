namespace Lamplight.Game.Flow;

// Crews that have worked on credit. Each payday without pay makes them dearer, and some of them tell the committee.
public static partial class Payday
{
    /// <summary>All who are owed something, whoever asks for it.</summary>
    public static List<ProjectTeamData> Creditors => ProjectTeamManager.InstanceOrNull?.Crews.FindAll(crew => crew.curExpense > 0) ?? [];

    /// <summary>Those who stand in the queue.</summary>
    public static List<ProjectTeamData> WaitingCrews => Creditors.FindAll(crew => crew.asksForPay);

    /// <summary>Whoever was left standing for a week takes it for a no. For whom the committee speaks, it speaks on.</summary>
    static void CallCrews()
    {
        foreach (var crew in Creditors)
        {
            if (crew.asksForPay) InfoTipManager.Warn(PutOff(crew), Open);
            else if (IsWithCommittee(crew)) crew.debitNum++;
            crew.asksForPay = !IsWithCommittee(crew);
        }
    }

    static bool IsWithCommittee(ProjectTeamData crew) => Committee.Here?.SpeaksFor(crew) == true;

    /// <summary>No pay this week. Answers how the crew takes it.</summary>
    public static string PutOff(ProjectTeamData crew)
    {
        (crew.asksForPay, crew.debitNum) = (false, crew.debitNum + 1);
        Deeds.Tell(Deed.PutOff);
        var isPatient = Stage.Current.Chance.Roll(.5f);
        if (!isPatient) Committee.Here?.SpeakFor(crew);
        return Text(crew.teamName) + Text(isPatient ? "基于你得信誉，认可了延期支付。" : "拒绝了，你赖账得信息将会在世界中流传！");
    }

    /// <summary>Whoever has to leave asks for it at the gate.</summary>
    public static void LeaveUnpaid(ProjectTeamData crew)
    {
        if (crew.curExpense > 0 && !IsWithCommittee(crew)) Committee.Here?.SpeakFor(crew);
    }
}
