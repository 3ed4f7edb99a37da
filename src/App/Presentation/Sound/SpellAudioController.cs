using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Plays the sounds that a spell effect's animation triggers.
public sealed class SpellAudioController : Behaviour
{
    private const float Variation = 0.08f;

    public SoundSource? AudioSource { get; init; }
    public AudioClipData? CastClip { get; init; }
    public AudioClipData? ExplosionClip { get; init; }
    public AudioClipData? AdditionalClip { get; init; }

    public void PlayExplosionClip() => Play(ExplosionClip);
    public void PlayAdditionalClip() => Play(AdditionalClip);

    private void Play(AudioClipData? data)
    {
        if (data is not null)
            AudioSource?.PlayVaried(data, Variation);
    }
}
