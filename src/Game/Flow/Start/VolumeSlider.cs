/*
 * Ties one slider to one of two saved volumes: the stored decibels place it at the start, and each
 * change goes to the mixer and the store at once.
 */
namespace Lamplight.Game.Flow;

/// <summary>How loud the music or everything else is, also before there is a game.</summary>
public sealed class VolumeSlider : Script
{
    public SoundGroup group;

    protected override void Start()
    {
        var slider = Get<Slider>()!;
        var saved = GameSettingData.Saved(Stage.Store);
        slider.Show(GameSettingPanel.FromDecibels(group == SoundGroup.Music ? saved.bgVolume : saved.effVolume));
        // Hooked up only after Show, so placing the slider here can't call Set.
        slider.Changed = Set;
    }

    void Set(float value)
    {
        var settings = GameSettingData.Saved(Stage.Store);
        if (group == SoundGroup.Music) settings.bgVolume = GameSettingPanel.ToDecibels(value);
        else settings.effVolume = GameSettingPanel.ToDecibels(value);
        settings.SetVolumes(Stage.Mixer);
        settings.SaveIn(Stage.Store);
    }
}
