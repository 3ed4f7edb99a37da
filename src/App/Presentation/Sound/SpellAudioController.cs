/*
 * Sends the explosion clip and those of subclasses through Play, which varies pitch by up to 8
 * percent either way and stays silent without a clip or source.
 */
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Plays the sounds that a spell effect's animation triggers.</summary>
public class SpellAudioController : Behaviour
{
    private const float Variation = 0.08f;

    public SoundSource? AudioSource { get; init; }
    public AudioClipData? ExplosionClip { get; init; }

    public void PlayExplosionClip() => Play(ExplosionClip);

    protected void Play(AudioClipData? data)
    {
        if (data is not null)
            AudioSource?.PlayVaried(data, Variation);
    }
}
