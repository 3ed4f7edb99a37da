using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The player's switches for music and effects. What is off goes on playing unheard.
public sealed class AudioSettingsModel
{
    [Inject] private readonly AudioManager audioManager = null!;

    private readonly BoolPP sfxEnabled = new("KelSDK.Audio.SfxEnabled", defaultValue: true);
    private readonly BoolPP musicEnabled = new("KelSDK.Audio.MusicEnabled", defaultValue: true);

    public bool SfxEnabled => sfxEnabled;
    public bool MusicEnabled => musicEnabled;

    public void ToggleSfx() => SetSfx(!SfxEnabled);
    public void ToggleMusic() => SetMusic(!MusicEnabled);

    public void SetSfx(bool enabled)
    {
        sfxEnabled.Value = enabled;
        Refresh();
    }

    /// Not saved: for now only.
    public void SetMusic(bool enabled, bool save = true)
    {
        if (save)
            musicEnabled.Value = enabled;
        Refresh(enabled);
    }

    /// No music while something else has a sound of its own.
    public void Mute() => Refresh(music: false);
    public void Unmute() => Refresh();

    public void Refresh() => Refresh(MusicEnabled);

    private void Refresh(bool music)
    {
        var mix = (SfxEnabled, music) switch
        {
            (true, true) => SoundMix.Both,
            (true, false) => SoundMix.Effects,
            (false, true) => SoundMix.Music,
            _ => SoundMix.None,
        };
        Show.Sound.SetMix(mix, audioManager.TransitionDuration);
    }
}
