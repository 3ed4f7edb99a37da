using System.Numerics;
using Cairnfall.Gallery;

namespace Cairnfall.Stage.Tests.Sound;

public class SoundTests
{
    private static readonly SoundClip hit = new(
        new SoundLayer { Seconds = 0.2f, Tone = 1, Pitch = (190, 55), Noise = 0.5f, Filter = (5000, 300), Fall = 6 },
        new SoundLayer { Seconds = 0.05f, Tone = 0.25f, Wave = Wave.Square, Pitch = (900, 300) });

    private static readonly SoundClip sine = new(
        loopSeconds: 1, new SoundLayer { Seconds = 2, Tone = 1, Pitch = (220, 220), Attack = 1, Fall = 0 });

    [Fact]
    public void A_clip_falls_in_pitch_and_fades()
    {
        var samples = hit.CopySamples();
        Assert.Equal(hit.Seconds * 44100, samples.Length, 1);
        Assert.InRange(Loudness(samples[..2000]), 0.1f, 0.8f);
        Assert.InRange(Loudness(samples[^2000..]), 0, 0.02f);
        var note = new SoundClip(new SoundLayer { Seconds = 1, Tone = 1, Pitch = (SoundLayer.Note(69), SoundLayer.Note(69)) });
        Assert.InRange(Crossings(note.CopySamples().AsSpan(..44100)), 870, 881);
        Assert.Equal(44 + samples.Length * 2, WavFile.Create(samples, SoundClip.FullRate).Length);
    }

    [Fact]
    public void Music_rings_on_over_its_seam()
    {
        var string1 = new SoundLayer { At = 0.9f, Seconds = 0.8f, Tone = 1, Plucked = true, Pitch = (220, 220) };
        Assert.InRange(Loudness(new SoundClip(1f, string1).CopySamples().AsSpan(..8000)), 0.05f, 0.8f);
    }

    [Fact]
    public void Without_a_sound_card_sounds_take_their_time_also_in_a_pause()
    {
        using var show = new Show();
        var source = new SceneObject("drum").Add<SoundSource>();
        Assert.False(source.Play().IsPlaying);
        source.Clip = hit;
        source.PlayOnce(null);
        Show.Clock.Scale = 0;
        source.Pitch = 0.5f;
        Assert.Equal([true, true, true, true, false, false], Listen(source.Play(delay: 0.1f)));
        source.Loop = true;
        Assert.Equal([true, true, true, true, true, true], Listen(source.Play()));
        source.Object.Active = false;
        Assert.False(source.IsPlaying);

        bool[] Listen(SoundSource played)
        {
            Assert.Same(source, played);
            return [.. Enumerable.Range(0, 6).Select(_ =>
            {
                show.Frame(0.1);
                return source.IsPlaying;
            })];
        }
    }

    [Fact]
    public void Mixes_fade_over_their_time_and_silenced_sounds_run_on()
    {
        using var show = new Show();
        var music = new SceneObject("band").Add<SoundSource>();
        music.Clip = hit;
        music.Loop = true;
        music.Group = SoundGroup.Music;
        music.Play();
        Show.Sound.SetMix(SoundMix.Effects, 0.4f);
        show.Frame(0.1);
        Assert.Equal((1, 0.75f), (Show.Sound.LevelOf(SoundGroup.Effects), Show.Sound.LevelOf(SoundGroup.Music)));
        for (var i = 0; i < 5; i++)
            show.Frame(0.1);
        Assert.Equal(0, Show.Sound.LevelOf(SoundGroup.Music));
        Assert.True(music.IsPlaying);
    }

    /// <summary>The first frame of a real window takes no time.</summary>
    [Fact]
    public void A_frame_that_takes_no_time_leaves_the_sound_on()
    {
        using var show = new Show();
        var mixer = Show.Sound.Record();
        Hum(inWorld: false);
        show.Frame(0);
        Assert.InRange(Hear(show, mixer).Max(), 0.53, 0.55);
    }

    [Theory]
    [InlineData(1, 0.53, 0.55)]
    [InlineData(12, 0.8, 0.851)]
    public void A_mix_that_is_too_loud_is_turned_down_and_its_waves_keep_their_shape(int copies, double leastPeak, double mostPeak)
    {
        using var show = new Show();
        var mixer = Show.Sound.Record();
        for (var i = 0; i < copies; i++)
            Hum(inWorld: false);
        var mix = Hear(show, mixer);
        Assert.InRange(mix.Max(Math.Abs), leastPeak, mostPeak);
        // A sine's peak is √2 times its loudness; a wave whose tops are cut has less.
        Assert.Equal(Math.Sqrt(2), mix[^8820..].Max() / Loudness(mix.AsSpan(^8820)), 0.02);
    }

    [Fact]
    public void Equal_loops_in_the_world_are_as_loud_as_one_and_rest_in_a_pause()
    {
        using var show = new Show();
        var mixer = Show.Sound.Record();
        Hum(inWorld: true);
        var alone = Hear(show, mixer).Max();
        for (var i = 0; i < 8; i++)
            Hum(inWorld: true);
        Assert.Equal(alone, Hear(show, mixer).Max(), 0.01);
        Show.Clock.Scale = 0;
        Hear(show, mixer);
        Assert.InRange(Hear(show, mixer).Max(), 0, 0.01);
    }

    /// <summary>As in a minimised window. A jingle that is held there sounds to its end afterwards; else it runs out unheard.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_that_nobody_sees_goes_silent_and_its_sounds_wait_only_if_it_stands_still(bool isHeld)
    {
        using var show = new Show();
        var mixer = Show.Sound.Record();
        var jingle = new SoundClip(new SoundLayer { Seconds = 2, Tone = 1, Pitch = (220, 220), Held = true });
        Assert.NotEmpty(jingle.CopySamples());
        new SceneObject("jingle").Add<SoundSource>().PlayOnce(jingle);
        Assert.InRange(Hear(show, mixer).Max(), 0.3, 1);

        Show.Sound.IsSilent = true;
        Show.Sound.IsHeld = isHeld;
        for (var i = 0; i < 4; i++)
            Hear(show, mixer);
        Show.Sound.IsSilent = Show.Sound.IsHeld = false;
        Assert.Equal(isHeld, Hear(show, mixer).Max() > 0.3f);
    }

    [Fact]
    public void A_game_that_nobody_sees_goes_silent_and_comes_back_without_a_click()
    {
        using var show = new Show();
        var mixer = Show.Sound.Record();
        Hum(inWorld: false);
        Hear(show, mixer);

        Show.Sound.IsSilent = true;
        var leaving = Hear(show, mixer);
        Show.Sound.IsSilent = false;
        var coming = Hear(show, mixer);

        Assert.Equal(0, leaving[^8820..].Max(Math.Abs));
        Assert.InRange(coming.Max(), 0.5, 1);
        float[] left = [.. leaving.Concat(coming).Where((_, i) => i % 2 == 0)];
        // The sine itself takes steps of up to 0.017.
        Assert.InRange(left.Zip(left.Skip(1), (a, b) => Math.Abs(a - b)).Max(), 0.01, 0.02);
    }

    [Fact]
    public void Of_equal_sounds_that_begin_together_only_the_nearest_is_heard()
    {
        var (far, near) = (Loudest(30), Loudest(0));
        Assert.InRange(far, 0.01, near / 2);
        Assert.Equal(near, Loudest(30, 0, 20, 0), 0.01);

        static float Loudest(params float[] places)
        {
            using var show = new Show();
            var mixer = Show.Sound.Record();
            Show.Sound.Listener = new SceneObject("ear");
            foreach (var place in places)
            {
                var bell = new SceneObject("bell") { Position = new Vector3(0, 0, place) };
                bell.Add(new SoundSource { InWorld = true }).PlayOnce(sine);
            }
            Assert.NotEmpty(sine.CopySamples());
            return Hear(show, mixer).Max();
        }
    }

    [Fact]
    public void A_sound_comes_from_its_side()
    {
        Assert.InRange(LeftToRight(-5), 1.3, 1.6);
        Assert.InRange(1 / LeftToRight(5), 1.3, 1.6);

        static double LeftToRight(float place)
        {
            using var show = new Show();
            var mixer = Show.Sound.Record();
            Show.Sound.Listener = new SceneObject("ear");
            Hum(inWorld: true).Object.Position = new Vector3(place, 0, 0);
            var stereo = Hear(show, mixer);
            return stereo.Where((_, i) => i % 2 == 0).Max() / stereo.Where((_, i) => i % 2 == 1).Max();
        }
    }

    [Fact]
    public void The_music_outlasts_more_sounds_than_the_mixer_has_voices()
    {
        using var show = new Show();
        var mixer = Show.Sound.Record();
        var source = Hum(inWorld: false);
        Assert.NotEmpty(hit.CopySamples());
        for (var i = 0; i < 200; i++)
        {
            source.PlayOnce(hit, volume: 0);
            show.Frame(0.0005);
        }
        Assert.InRange(Hear(show, mixer).Max(), 0.5, 1);
    }

    /// <summary>Starts an even sine.</summary>
    private static SoundSource Hum(bool inWorld)
    {
        Assert.NotEmpty(sine.CopySamples());
        return new SceneObject("hum").Add(new SoundSource { Clip = sine, Loop = true, InWorld = inWorld }).Play();
    }

    /// <summary>One frame, and then half a second of the mix.</summary>
    private static float[] Hear(Show show, Mixer mixer)
    {
        show.Frame(0.01);
        var stereo = new float[44100];
        mixer.Fill(stereo);
        return stereo;
    }

    private static float Loudness(ReadOnlySpan<float> samples)
    {
        var sum = 0f;
        foreach (var sample in samples)
            sum += sample * sample;
        return MathF.Sqrt(sum / samples.Length);
    }

    private static int Crossings(ReadOnlySpan<float> samples)
    {
        var count = 0;
        for (var i = 1; i < samples.Length; i++)
            count += samples[i] > 0 != samples[i - 1] > 0 ? 1 : 0;
        return count;
    }
}
