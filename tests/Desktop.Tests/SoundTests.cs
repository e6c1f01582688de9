/*
 * Sound texts are followed here from the written line to the samples that are heard. The simpler
 * tests parse a text and synthesise it at once through Render, then measure loudness and pitch on
 * the bare samples. The others build the whole chain: a Stage with sound objects, a SoundLibrary
 * that makes the samples, and a SoundPlayer that passes them to Voices. Nothing runs by itself in
 * that chain: a test steps the stage, updates the player and then fills a buffer from the voices,
 * in this order, so a change on the stage reaches the very next buffer.
 */
using System.Numerics;
using Lamplight.Desktop.Sound;
using Lamplight.Engine;
using Lamplight.Engine.Show;
using Lamplight.Engine.Loading;

namespace Lamplight.Desktop.Tests;

public class SoundTests
{
    /// <summary>
    /// Gives the first channel only, enough for pitch and volume. A fault in the text fails the
    /// test here, before anything is measured.
    /// </summary>
    static float[] Render(string text, string name)
    {
        var sounds = new SoundText();
        sounds.Read("test.txt", text);
        Assert.Empty(sounds.Problems);
        return new Synthesiser(sounds.Recipes).Render(sounds.Recipes[name])[0];
    }

    /// <summary>
    /// The highest absolute sample between two times in seconds. The range must lie within the
    /// samples and hold at least one, since both the slice and Max throw otherwise.
    /// </summary>
    static float Loudness(float[] samples, float from, float to) =>
        samples[(int)(from * Synthesiser.Rate)..(int)(to * Synthesiser.Rate)].Max(MathF.Abs);

    /// <summary>Changes of sign in a second are twice the pitch.</summary>
    static float PitchOf(float[] samples) =>
        samples.Zip(samples.Skip(1)).Count(pair => pair.First < 0 != pair.Second < 0) / 2f / (samples.Length / (float)Synthesiser.Rate);

    [Fact]
    public void Sounds_have_the_pitch_length_and_volume_that_is_written()
    {
        // One line gives the sound two names, and asking for "B" shows that the second works too
        // and that capitals don't matter.
        var tone = Render("sound a b\nsine A4 for=1 volume=.5 swell=0 fade=.1", "B");
        Assert.Equal(Synthesiser.Rate, tone.Length);
        Assert.Equal(440, PitchOf(tone), 2f);
        Assert.Equal(.5f, Loudness(tone, .2f, .8f), .01f);
        Assert.True(Loudness(tone, .99f, 1) < .01f);
        // Noise has no pitch of its own; its changes of sign only show that what lies far above
        // 200 has been taken out.
        Assert.InRange(PitchOf(Render("sound a\nnoise for=1 below=200", "a")), 50, 400);
    }

    [Fact]
    public void A_piece_plays_its_notes_and_goes_round_without_a_gap()
    {
        // A step lasts .25 s, so the first track is 1 s long and the second 2 s. The first
        // therefore plays C5 at 0 and again at 1 s. The C4 in the eighth step begins at 1.75 s,
        // lasts .5 s and so reaches .25 s into the next round.
        const string text = """
            sound bell
            sine C4 for=.5 swell=0
            music piece step=.25
            bell C5 . . .
            bell . . . . . . . C4
            """;
        var piece = Render(text, "piece");
        Assert.Equal(2 * Synthesiser.Rate, piece.Length);
        // Measured from .3 s on, when the C4 that came round from the end is over and only the C5
        // of 523 Hz sounds.
        Assert.Equal(523, PitchOf(piece[(int)(.3f * Synthesiser.Rate)..(int)(.5f * Synthesiser.Rate)]), 10f);
        Assert.True(Loudness(piece, .6f, .95f) < .01f, "a rest is silent");
        Assert.True(Loudness(piece, 1, 1.2f) > .2f, "the short track begins again");
        Assert.True(Loudness(piece, 1.8f, 2) > .2f, "the last note rings on at the beginning");
    }

    [Fact]
    public void A_piece_thins_out_to_those_who_never_stop()
    {
        var sounds = new SoundText();
        // The note C4 leaves a sound at its written pitch, so "low" stays at C3, 131 Hz. The track
        // with the plus is the one that fullness brings in.
        sounds.Read("test.txt", "sound low\nsine C3 for=1 fade=0\nsound high\nsine C6 for=1 fade=0\nmusic piece step=1\nlow C4\n+high C4");
        var tape = new Tape(new Synthesiser(sounds.Recipes).Render(sounds.Recipes["piece"]), goesRound: true);
        Assert.Equal(131, PitchOf(Hear(fullness: 0)), 5f);
        Assert.True(PitchOf(Hear(fullness: 1)) > 500);

        float[] Hear(float fullness)
        {
            var heard = new Vector2[30_000];
            tape.Read(4000, speed: 1, fullness, heard);
            return [.. heard.Select(ears => ears.X)];
        }
    }

    [Fact]
    public void A_salvo_is_heard_to_its_last_shot_and_no_two_are_alike()
    {
        using var stage = new Stage();
        var library = new SoundLibrary(ContentFolder.File("sounds")) { Waits = true };
        var player = new SoundPlayer(library, new Voices());
        var heard = 0;
        player.Began = _ => heard++;
        for (var shot = 0; shot < 8; shot++)
        {
            // The object is given no stage, yet it joins the one made above, which therefore has
            // to exist first.
            new SceneObject("shot").Add(new Engine.Show.Sound { use = "gun0" });
            player.Update(stage, eye: null);
            stage.Run(.1f);
        }
        Assert.Equal(8, heard);
        // Two takes of one name are compared by their first 3000 samples.
        Assert.NotEqual(library.Find("gun0", take: 0)!.Take(3000), library.Find("gun0", take: 1)!.Take(3000));
    }

    [Fact]
    public void Three_pieces_of_music_wanted_at_once_all_begin()
    {
        var folder = Directory.CreateTempSubdirectory();
        File.WriteAllText(Path.Combine(folder.FullName, "test.txt"),
            "sound low\nsine C3 for=1\n" + string.Concat(new[] { "street", "cart", "fight" }.Select(name => $"music {name} step=1\nlow C4\n")));
        var library = new SoundLibrary(folder.FullName);
        // The library has read its texts by now, so it has to make the pieces without the folder.
        folder.Delete(recursive: true);
        Assert.Empty(library.Problems);
        var waiting = new HashSet<string> { "street", "cart", "fight" };
        // Without Waits, Find gives null until a piece is ready. RemoveWhere asks for each name
        // still missing, so the first pass already wants all three. Its result is never below 0;
        // the comparison only lets it run before the count is looked at.
        Assert.True(SpinWait.SpinUntil(() => waiting.RemoveWhere(name => library.Find(name) != null) >= 0 && waiting.Count == 0, 20_000));
    }

    [Fact]
    public void Mistakes_name_their_line_and_leave_the_rest()
    {
        var sounds = new SoundText();
        sounds.Read("bad.txt", "sine 3\nsound a\nsine H9\nsine 440 loud=1\ngong 3\nsine 100\nsound a\nsine below=");
        Assert.Equal([1, 3, 4, 5, 7, 8], sounds.Problems.Select(problem => int.Parse(problem.Split(' ', ':')[2])));
        Assert.Single(sounds.Recipes["a"].Layers);
    }

    [Fact]
    public void The_stage_is_heard_as_loud_as_the_mixer_says_until_it_falls_silent()
    {
        using var stage = new Stage();
        var library = new SoundLibrary(ContentFolder.File("sounds"));
        stage.Mixer.LengthOf = library.LengthOf;
        SpinWait.SpinUntil(() => library.Find("dingdong") != null, 5000);
        var voices = new Voices();
        var player = new SoundPlayer(library, voices);
        var bell = (Engine.Show.Sound)new SceneObject("bell").Add(new Engine.Show.Sound { use = "Audio/home/DingDong" });

        var loud = Hear();
        Assert.True(loud > .1f);
        stage.Mixer.Set("FX_volume", -80);
        // The first buffer after a change is thrown away, as it may still hold the way from the
        // old volume to the new one.
        Hear();
        Assert.True(Hear() < .01f);
        stage.Mixer.Set("FX_volume", 0);
        stage.Run(3);
        Assert.False(bell.IsPlaying);
        Hear();
        Assert.Equal(0, Hear());
        Assert.Equal(0, voices.Count);

        // The voices advance by the samples drawn from them, not by the stage's time: a call moves
        // the stage by .01 s, however long the buffer is.
        float Hear()
        {
            stage.Step(.01f);
            player.Update(stage, eye: null);
            var samples = new float[8192];
            voices.Fill(samples);
            return samples.Max(MathF.Abs);
        }
    }

    [Fact]
    public void A_loop_ends_softly_and_goes_on_when_the_next_scene_plays_it()
    {
        using var stage = new Stage();
        var library = new SoundLibrary(ContentFolder.File("sounds")) { Waits = true };
        var voices = new Voices();
        var player = new SoundPlayer(library, voices);
        Begin();
        Hear(seconds: 3);
        // The object is gone at once, but its voice must still be heard in the next tenth of a
        // second.
        stage.Objects.Roots[0].Destroy();
        var last = Hear(seconds: .1f);
        Assert.True(last.Max(MathF.Abs) > .02f, "it was cut off");
        // Left and right samples alternate, so the next sample of the same ear is two further on.
        Assert.True(last.Zip(last.Skip(2)).Max(pair => MathF.Abs(pair.First - pair.Second)) < .02f, "it cracked");

        Begin();
        Hear(seconds: 3);
        // The second object with the same sound must not leave two voices playing over each other.
        Assert.Equal(1, voices.Count);
        Assert.True(Hear(seconds: .5f).Max(MathF.Abs) > .02f);

        void Begin() => new SceneObject("music").Add(new Engine.Show.Sound { use = "start", loop = true, group = SoundGroup.Music });

        float[] Hear(float seconds)
        {
            stage.Step(.01f);
            player.Update(stage, eye: null);
            var samples = new float[(int)(seconds * Synthesiser.Rate) * 2];
            voices.Fill(samples);
            return samples;
        }
    }

    /// <summary>Every sound of the game can be made, is heard and doesn't crack.</summary>
    [Fact]
    public void All_written_sounds_can_be_heard()
    {
        var library = new SoundLibrary(ContentFolder.File("sounds")) { Waits = true };
        Assert.Empty(library.Problems);
        Parallel.ForEach(library.Names, name =>
        {
            var samples = library.Find(name)!;
            Assert.InRange(samples.Max(MathF.Abs), .01f, 1);
            // In a loop the last sample is followed by the first, so a large step between them
            // would be heard as a crack.
            Assert.True(MathF.Abs(samples[^1] - samples[0]) < .05f, $"{name} cracks where it ends or goes round");
        });
    }
}
