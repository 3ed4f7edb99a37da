namespace Cairnfall.Stage.Tests.Sound;

public class SoundTests
{
    private static readonly SoundClip hit = new(
        new SoundLayer { Seconds = 0.2f, Tone = 1, Pitch = (190, 55), Noise = 0.5f, Filter = (5000, 300), Fall = 6 },
        new SoundLayer { Seconds = 0.05f, Tone = 0.25f, Wave = Wave.Square, Pitch = (900, 300) });

    [Fact]
    public void A_clip_falls_in_pitch_and_fades()
    {
        var samples = hit.Samples;
        Assert.Equal(hit.Seconds * 44100, samples.Length, 1);
        Assert.InRange(Loudness(samples[..2000]), 0.1f, 0.8f);
        Assert.InRange(Loudness(samples[^2000..]), 0, 0.02f);
        var note = new SoundClip(new SoundLayer { Seconds = 1, Tone = 1, Pitch = (SoundLayer.Note(69), SoundLayer.Note(69)) });
        Assert.InRange(Crossings(note.Samples[..44100]), 870, 881);
        Assert.Equal(44 + samples.Length * 2, hit.ToWav().Length);
    }

    [Fact]
    public void Music_rings_on_over_its_seam()
    {
        var string1 = new SoundLayer { At = 0.9f, Seconds = 0.8f, Tone = 1, Plucked = true, Pitch = (220, 220) };
        Assert.InRange(Loudness(new SoundClip(1f, string1).Samples[..8000]), 0.05f, 0.8f);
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
