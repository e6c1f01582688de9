namespace Lamplight.Game.Bunker;

// The bunker's music: several tracks for each mood, one after the other.
public sealed partial class HomeFieldManager
{
    const float TrackLasts = 200, Breath = 20; // seconds, and how many of them are silence
    const int WelcomeMusic = 10, LightShowMusic = 11, HomeMusic = 0;

    public List<Sound> battleAudioList = [], warAudioList = [], homeAudioList = [], nightAudioList = [], exploreAudioList = [], mapAudioList = [],
        pukeAudioList = [], zhuanpanAudioList = [], welcomeAudioList = [];
    public Sound? choiceBg; // the track chosen last
    public int curBgType; // its kind
    public float playBgAudioRefTime = -TrackLasts;

    bool isNightMusic;
    static bool IsNight => TimeSystem.InstanceOrNull?.IsNight() == true;

    /// <summary>All other kinds go on with the last track.</summary>
    List<Sound> TracksFor(int type) => type switch
    {
        -1 => battleAudioList,
        -2 => warAudioList, // against people
        HomeMusic => isNightMusic ? nightAudioList : homeAudioList,
        1 => exploreAudioList,
        2 => pukeAudioList, // cards
        3 => zhuanpanAudioList, // the wheel
        20 => mapAudioList, // the country
        WelcomeMusic or LightShowMusic => welcomeAudioList,
        _ => [],
    };

    public void PlayBgAudioByType(int type)
    {
        (curBgType, isNightMusic, playBgAudioRefTime) = (type, IsNight, Now);
        choiceBg?.Pause();
        if (TracksFor(type) is { Count: > 0 } tracks) choiceBg = Chance.Pick(tracks);
        choiceBg?.Play();
    }

    /// <summary>Silence for so many seconds, and then the music of every day.</summary>
    public void PlayHomeMusicAfter(float seconds)
    {
        choiceBg?.Pause();
        (curBgType, isNightMusic, playBgAudioRefTime) = (HomeMusic, IsNight, Now - TrackLasts + seconds);
    }

    /// <summary>Keeps the music going, with a new track now and then and when day or night begins; or pauses it.</summary>
    public void PlayBgAudio(bool play)
    {
        if (!play)
        {
            playBgAudioRefTime = Now - 1000;
            choiceBg?.Pause();
        }
        else if (Now - playBgAudioRefTime > TrackLasts || curBgType == HomeMusic && isNightMusic != IsNight)
            PlayBGAduio();
        else if (Now - playBgAudioRefTime > TrackLasts - Breath) choiceBg?.Pause();
    }

    public void PlayBGAduio() => PlayBgAudioByType(curBgType);
}
