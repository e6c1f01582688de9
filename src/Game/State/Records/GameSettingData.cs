namespace Lamplight.Game.State;

/// <summary>The player's settings and how hard the game is.</summary>
public sealed class GameSettingData
{
    public float bgVolume;
    public float effVolume;
    public float sliderRate = 1; // how fast the view follows the hand
    public float zoomRate = 0.5f;
    public int oneDayTime = 517; // seconds
    public float weatherRate = 0.5f;
    public float weatherTime = 1.5f; // days
    public int preWaveZombieAttak = 15000;
    public float monGrownRate = 0.25f;
    public float monOutputRate = 0.2f;
    public float businessPriceRate = 0.3f;
    public float businessGoodNumV = 1;
    public float richRate = 0.05f;
    public int DieLine = 200; // days that are left when the countdown begins

    const string Key = "gameSetting";

    public static GameSettingData Saved(Store store) => Json.Read<GameSettingData>(store.Text(Key)) ?? new GameSettingData();
    public void SaveIn(Store store) => store.Set(Key, Json.Write(this));

    /// <summary>What belongs to the player and not to one game.</summary>
    public GameSettingData ForNewGame() => new() { bgVolume = bgVolume, effVolume = effVolume, sliderRate = sliderRate, zoomRate = zoomRate };

    public void SetVolumes(Mixer mixer)
    {
        mixer.Set("BGM_volume", bgVolume);
        mixer.Set("FX_volume", effVolume);
    }
}
