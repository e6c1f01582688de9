namespace Lamplight.Game.Bunker;

// The bunker's music: several tracks for each mood, one after the other.
public sealed partial class HomeFieldManager
{
    const float TrackLasts = 200;
    const int WelcomeMusic = 10, LightShowMusic = 11, HomeMusic = 0;

    public List<Sound> battleAudioList = [], homeAudioList = [], exploreAudioList = [], pukeAudioList = [], zhuanpanAudioList = [],
        welcomeAudioList = [];
    public Sound? choiceBg; // the track chosen last
    public int curBgType; // its kind
    public float playBgAudioRefTime = -TrackLasts;

    /// <summary>-1 battle, 0 home, 1 expedition, 2 cards, 3 wheel, 10 welcome, 11 light show. All others go on with the last track.</summary>
    List<Sound> TracksFor(int type) => type switch
    {
        -1 => battleAudioList, HomeMusic => homeAudioList, 1 => exploreAudioList, 2 => pukeAudioList, 3 => zhuanpanAudioList,
        WelcomeMusic or LightShowMusic => welcomeAudioList, _ => [],
    };

    public void PlayBgAudioByType(int type)
    {
        curBgType = type;
        choiceBg?.Pause();
        if (TracksFor(type) is { Count: > 0 } tracks) choiceBg = Chance.Pick(tracks);
        choiceBg?.Play();
    }

    /// <summary>Keeps the music going, with a new track now and then; or pauses it.</summary>
    public void PlayBgAudio(bool play)
    {
        if (!play)
        {
            playBgAudioRefTime = Now - 1000;
            choiceBg?.Pause();
        }
        else if (Now - playBgAudioRefTime > TrackLasts)
        {
            playBgAudioRefTime = Now;
            PlayBGAduio();
        }
    }

    public void PlayBGAduio() => PlayBgAudioByType(curBgType);
}
