namespace Lamplight.Game.Army;

/// <summary>A place to which a squad can be sent: what it takes along, brings home and learns in a day.</summary>
public sealed class CampTeamActionDetailUnit : Script
{
    const int OnPatrol = 1800, Outside = 1200; // seconds

    public Sprite actionIcon = null!, outputIcon = null!, usedItemIcon = null!;
    public Label actionName = null!, outputV = null!, usedNum = null!, expV = null!, timeV = null!;
    public Button starBut = null!;
    public int type, outputId = -1;

    CampTeamUIUnit? teamUnit;

    ProjectTeamData Team => teamUnit!.data!;
    Price Supplies => Price.Of(ProjectTeamData.SupplyFor(outputId), Team.GetUsedNum(outputId));

    static bool IsFoulOutside => HomeWeatherManager.Current is Disaster.inWind or Disaster.inFog;

    protected override void Start()
    {
        starBut.Click = OnStar;
        starBut.Enabled = () => teamUnit?.data != null && WhyNot == "";
        starBut.Why = () => WhyNot;
        starBut.Lead = () => Team.CanMarch && Supplies.LeadToLacking();
    }

    string WhyNot => !Team.CanMarch ? Text("army_too_tired")
        : type != CrewMission.Patrol && IsFoulOutside ? Text("当前天气无法外出")
        : Supplies.WhyInShort();

    public void FlashData(CampTeamUIUnit unit, int type, int outputId)
    {
        (teamUnit, this.type, this.outputId) = (unit, type, outputId);
        var day = TimeSystem.Instance.oneDayTime;
        actionIcon.sprite = type switch { CrewMission.Patrol => "patrol", CrewMission.Expedition => "battle", _ => "scan" };
        actionName.text = outputId > 0 ? $"{Text($"soldierMisType_{type}")}{Text("：")}{GUItool.NameOf(outputId)}" : Text($"soldierMisType_{type}");
        outputIcon.Object.Parent!.Active = outputId > 0;
        (outputIcon.sprite, outputV.text) = (outputId.ToString(), $"+{ADay($"{Team.GetOutputForExplore(outputId):0}")}");
        expV.text = "+" + ADay($"{day * Team.GetAddedExpVByArmyMis(type):0}");
        timeV.text = Days(GetActionTime() / day);
        // They take a day's supplies along and have more brought while they stay.
        (usedItemIcon.sprite, usedNum.text) = (ProjectTeamData.SupplyFor(outputId).ToString(), ADay(Team.GetUsedNum(outputId)));
        usedNum.colour = Supplies.CanPay() ? Tones.Text : Tones.Bad;
    }

    /// <summary>So long they stay out; a camp that sends them better equipped has them back sooner.</summary>
    public int GetActionTime()
    {
        var usual = type == CrewMission.Patrol ? OnPatrol : Outside;
        return (int)MathF.Round(usual * (1 - teamUnit!.building!.data.GetSubMisTimeRate(false)));
    }

    void OnStar()
    {
        if (WhyNot != "") return;
        Supplies.Pay();
        teamUnit!.OnSendOneTeam(type, GetActionTime(), outputId);
    }
}
