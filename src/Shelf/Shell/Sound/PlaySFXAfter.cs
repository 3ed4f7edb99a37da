using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>A sound with its start time in seconds and its largest random pitch shift.</summary>
public sealed record SfxWithTime(AudioClipData Clip, float Time, float PitchVariation = 0);

/// <summary>Plays a sequence of sounds each time it is enabled.</summary>
public sealed class PlaySFXAfter : Behaviour
{
    private float pitch;

    public required SoundSource AudioSource { get; init; }
    public required SfxWithTime[] Sounds { get; init; }

    protected override void OnEnabled()
    {
        pitch = AudioSource.Pitch;
        foreach (var sound in Sounds)
            Show.Tweens.After(sound.Time, () => Play(sound));
    }

    private void Play(SfxWithTime sound)
    {
        AudioSource.Pitch = pitch + Show.Chance.Float(-sound.PitchVariation, sound.PitchVariation);
        AudioSource.PlayOnce(sound.Clip.Clip, sound.Clip.Volume);
    }
}
