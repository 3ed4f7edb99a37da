using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

public sealed class SoundTests : IDisposable
{
    private readonly Visit visit = new();

    public SoundTests() => visit.Wait(2);

    public void Dispose() => visit.Dispose();

    [Fact]
    public void Coins_climb_a_scale_while_they_come_quickly()
    {
        var scale = new IncrementalCurrencySFXData();
        var steps = new List<int>();
        for (var i = 0; i < 7; i++)
        {
            steps.Add(scale.NextStep());
            visit.Wait(0.1);
        }
        visit.Wait(0.6);
        steps.Add(scale.NextStep());
        Assert.Equal([0, 0, 0, 1, 1, 1, 2, 0], steps);
    }

    [Fact]
    public void Switches_outlive_adverts_and_reloads()
    {
        var settings = Visit.Get<AudioSettingsModel>();
        Assert.Equal(SoundMix.Both, Show.Sound.Mix);
        settings.ToggleSfx();
        settings.Mute();
        Assert.Equal(SoundMix.None, Show.Sound.Mix);
        settings.Unmute();
        Assert.Equal(SoundMix.Music, Show.Sound.Mix);
        settings.ToggleMusic();
        settings.Mute();
        settings.Unmute();
        Assert.Equal(SoundMix.None, Show.Sound.Mix);
        Assert.Equal((false, false), (settings.SfxEnabled, settings.MusicEnabled));
    }

    [Fact]
    public void Music_crosses_over_and_effects_give_their_source_back()
    {
        var player = Visit.Get<AudioPlayerModel>();
        var clip = new SoundClip(new SoundLayer { Seconds = 0.2f });
        var first = player.PlayMusic(clip, 0.8f, 1);
        visit.Wait(1.2);
        Assert.Equal(0.8f, first.Volume);
        var second = player.PlayMusic(clip, 0.6f, 1);
        visit.Wait(0.5);
        Assert.InRange(first.Volume, 0.01f, 0.79f);
        Assert.InRange(second.Volume, 0.01f, 0.59f);
        visit.Wait(0.7);
        Assert.False(first.IsPlaying);

        var effect = player.PlaySfxWithVariablePitch(new AudioClipData(clip), 1.2f);
        visit.Wait(0.4);
        Assert.Equal((1, false), (effect.Pitch, effect.Object.Active));
    }
}
