namespace Lamplight.Game.Flow;

/// <summary>The settings of the running game. Every change counts at once and is written with the next save.</summary>
public sealed class GameSettingPanel : PanelBase<GameSettingPanel>
{
    public Label version = null!;
    public Button versionBut = null!, closeVesionInfoBut = null!;
    public Widget vesionInfoG = null!;
    public Slider bgmSlider = null!, effSlider = null!, sliderRateSlider = null!, zoomRateSlider = null!, dayTimeSlider = null!,
        weatherRateSlider = null!, monGrowRateSlider = null!, businessCarriedNumSlider = null!, mouOutputRateSlider = null!,
        richRateSlider = null!;
    public Button saveBut = null!, backMainUIBut = null!;
    public Widget slots = null!; // gone while nothing may be saved: one grey button is enough to say why
    public List<Button> saveButs = []; // one for each of the player's slots

    GameSettingData settingData = new();
    List<Setting> settings = [];

    /// <summary>A slider, and how its way from 0 to 1 becomes a number of the settings and back.</summary>
    sealed record Setting(Slider Slider, Func<GameSettingData, float> Read, Action<GameSettingData, float> Write);

    protected override void Start()
    {
        settings = MakeSettings();
        foreach (var setting in settings)
            setting.Slider.Changed = value => setting.Write(settingData, value);
        version.text = Stage.Host.Version;
        versionBut.Click = () => vesionInfoG.Active = true;
        closeVesionInfoBut.Click = vesionInfoG.Back = () => vesionInfoG.Active = false;
        saveBut.Click = () => SaveGame(ArchiveInfo.Running);
        foreach (var button in saveButs.Prepend(saveBut))
        {
            button.Enabled = () => ArchiveInfo.InstanceOrNull?.MaySave != false;
            button.Why = () => Text("battle_no_save");
        }
        for (var i = 0; i < saveButs.Count; i++)
        {
            var slot = i + 1;
            saveButs[i].Text = () => NameOf(slot);
            saveButs[i].Click = () => AskAndSave(slot);
        }
        backMainUIBut.Click = GoBackToMainUI;
    }

    List<Setting> MakeSettings() =>
    [
        new(bgmSlider, data => FromDecibels(data.bgVolume), (data, v) => Stage.Mixer.Set("BGM_volume", data.bgVolume = ToDecibels(v))),
        new(effSlider, data => FromDecibels(data.effVolume), (data, v) => Stage.Mixer.Set("FX_volume", data.effVolume = ToDecibels(v))),
        new(sliderRateSlider, data => data.sliderRate - .5f, (data, v) => data.sliderRate = v + .5f),
        new(zoomRateSlider, data => data.zoomRate - .2f, (data, v) => data.zoomRate = v + .2f),
        new(dayTimeSlider, data => (data.oneDayTime - 300) / 600f,
            (data, v) => TimeSystem.Instance.oneDayTime = data.oneDayTime = (int)(600 * v) + 300),
        new(weatherRateSlider, data => data.weatherRate, (data, v) => data.weatherRate = v),
        new(monGrowRateSlider, data => data.monGrownRate / 1.5f, (data, v) => data.monGrownRate = 1.5f * v),
        new(mouOutputRateSlider, data => (data.monOutputRate - .05f) / .25f, (data, v) => data.monOutputRate = .25f * v + .05f),
        new(businessCarriedNumSlider, data => data.businessGoodNumV - .5f, (data, v) => data.businessGoodNumV = v + .5f),
        new(richRateSlider, data => data.richRate * 10, (data, v) => data.richRate = .1f * v),
    ];

    /// <summary>The middle is the volume as recorded; below it falls faster than it rises above.</summary>
    public static float ToDecibels(float slider) => slider > .5f ? 20 * slider - 10 : 80 * slider - 40;

    public static float FromDecibels(float volume) => volume > 0 ? (volume + 10) / 20 : (volume + 40) / 80;

    public override void FlashData()
    {
        base.FlashData();
        settingData = GameInfo.Instance.settingData;
        saveBut.Active = true;
        slots.Active = ArchiveInfo.InstanceOrNull?.MaySave != false;
        vesionInfoG.Active = false;
        // Shown as they are: only the player's hand changes them.
        foreach (var setting in settings) setting.Slider.Show(setting.Read(settingData));
    }

    /// <summary>Settings are kept even if the game isn't saved.</summary>
    public override void OnExit()
    {
        if (IsOpen) settingData.SaveIn(Stage.Store);
        base.OnExit();
    }

    static archiveData? Kept(int slot) => ArchiveInfo.InstanceOrNull?.archiveList.Find(save => save.dayIndex == slot * 1000);

    /// <summary>Its number, and what it holds.</summary>
    static string NameOf(int slot) => $"{Text("保存到位置")}{slot}\n{Kept(slot)?.DayText ?? Text("空存档")}";

    void AskAndSave(int slot)
    {
        if (Kept(slot) is not { } kept) SaveGame(slot);
        else if (kept.IsFromLater) Notices.ShowLine(Text("存档来自新版本"));
        else Stage.Messages.Send<string, Action>(Notices.waringWin,
            string.Format(Text("覆盖存档"), slot, kept.DayText, kept.TimeText), () => SaveGame(slot));
    }

    /// <param name="index">The player's slot, or the running game.</param>
    void SaveGame(int index)
    {
        if (!ArchiveInfo.Instance.MaySave) // the horn may have sounded since the question
        {
            Notices.ShowLine(Text("打完再存"));
            return;
        }
        ArchiveInfo.Instance.SaveCurArchive(index == ArchiveInfo.Running ? index : index * 1000);
        if (index != ArchiveInfo.Running) saveButs[index - 1].about = Kept(index);
        Run(HideSaveBut());
    }

    IEnumerable<Wait> HideSaveBut()
    {
        saveBut.Active = false;
        yield return Seconds(.3f);
        ArchiveInfo.Instance.TellWhenWritten("保存成功");
        saveBut.Active = true;
        yield return NextFrame;
        OnExit();
    }

    /// <summary>Whoever leaves is asked for how long the bunker works on.</summary>
    void GoBackToMainUI()
    {
        OnExit();
        ExitPanel.Instance.FlahData();
    }
}
