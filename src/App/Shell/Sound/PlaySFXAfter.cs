using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// One sound, so many seconds after the beginning, up or down by so much pitch at most.
public sealed record SfxWithTime(AudioClipData Clip, float Time, float PitchVariation = 0);

/// A row of sounds that begins each time it is switched on.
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
