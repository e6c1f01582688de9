/*
 * Checks when sounds start and end on a stage, and how a Mixer turns decibels into loudness.
 */
using Lamplight.Engine.Show;

namespace Lamplight.Engine.Tests;

public class SoundTests
{
    [Fact]
    public void A_sound_plays_once_in_real_time_and_a_loop_until_it_is_hidden()
    {
        using var stage = new Stage();
        stage.Mixer.LengthOf = _ => 2;
        // Game time nearly stops, so the 2 seconds can only run out in real time.
        stage.Clock.Scale = .0001f;
        var bell = new SceneObject("bell").Add<Sound>();
        // The loop is set before the sound joins its object, since it starts playing right then.
        var hum = new SceneObject("hum").Add(new Sound { loop = true }) as Sound;
        Assert.True(bell.IsPlaying);

        stage.Run(2.1f);
        Assert.False(bell.IsPlaying);
        Assert.True(hum!.IsPlaying);

        hum.Object.Active = false;
        Assert.False(hum.IsPlaying);
        bell.Play();
        // One start came by itself, the second from Play.
        Assert.Equal((true, 2), (bell.IsPlaying, bell.Starts));
    }

    [Fact]
    public void Volumes_are_decibels_and_the_lowest_is_silence()
    {
        var mixer = new Mixer();
        mixer.Set("BGM_volume", -20);
        mixer.Set("FX_volume", -80);
        // Loudness is 10 to the power of decibels / 20, so -20 gives .1.
        Assert.Equal(.1f, mixer.Loudness(SoundGroup.Music), 3);
        // By the formula -80 would be .0001, but it counts as exact silence.
        Assert.Equal(0, mixer.Loudness(SoundGroup.Effects));
        Assert.False(mixer.Set("voice", 0));
    }
}
