namespace Lamplight.Game.Rocket;

/// <summary>
/// Before anybody goes down: word of a red light, and then each week the pile slips a little and shows more of what lies in it.
/// </summary>
public sealed class FirstSigns : Script, IStartsWithGame, ISaved
{
    const float Quiet = 200; // seconds between two signs, should several be due

    /// <summary>From which day on, and which boulder gives way; the painted flame comes last.</summary>
    static readonly (int Day, int Boulder)[] Signs = [(2, -1), (7, 68), (14, 86), (21, 104), (28, 112)];

    /// <summary>What shines in each gap, named by the boulder that lay there.</summary>
    public SceneObject glints = null!;

    int told;
    Every look = new(2), tell = new(Quiet);

    static StoneInRockCaveManager Boulders => RocketManager.Instance.stoneManager;

    protected override void Update()
    {
        if (!look.Due() || !GameInfo.IsAtHome || HomeBattle.IsOn) return;
        ShowGlints();
        if (told < Signs.Length && TimeSystem.Instance.curDay >= Signs[told].Day && !RocketManager.Instance.IsActive() && tell.Due()) Show(told++);
    }

    void Show(int sign)
    {
        if (Signs[sign].Boulder is >= 0 and var boulder && Boulders.stoneList[boulder] is { IsThere: true } loose)
            loose.Burst(VFX.fx_StoneDestroyA, byCharge: false);
        MyTool.HearAt("pebbles", Position);
        InfoTipManager.Tell(Text($"shaft_sign_{sign}"), seconds: 20, place: Position);
    }

    void ShowGlints()
    {
        var isBuried = !RocketManager.Instance.GetRockpartByID(RocketPart.ControlRoom)!.CanShowUI();
        foreach (var glint in glints.Children) glint.Active = isBuried && !Boulders.stoneList[int.Parse(glint.Name)].IsThere;
    }

    StartStep IStartsWithGame.StartStep => StartStep.Rocket;

    void IStartsWithGame.Init() => told = Stage.Store.Int("shaftSigns_" + ArchiveInfo.Slot);

    SaveStep ISaved.SaveStep => SaveStep.Boulders;

    void ISaved.Save(int slot, bool whole) => Stage.Store.Set("shaftSigns_" + slot, told);
}
