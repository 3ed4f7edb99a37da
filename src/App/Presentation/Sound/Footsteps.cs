using Cairnfall.Stage;

namespace Cairnfall.App;

/// A step now and then, quicker for who runs faster.
public sealed class Footsteps
{
    private const float Standing = 0.01f;

    private double lastTimeWalkSoundPlayed = double.NegativeInfinity;
    private SoundSource? movementAudioSource;

    /// Seconds of real time from step to step, at the speed below.
    public float WalkPeriod { get; init; } = 0.265f;

    /// Units a second.
    public float RefVelocity { get; init; } = 5;

    public void Walk(SceneObject walker, AudioClipData[] walkClips, float velocity)
    {
        var now = Show.Clock.Real;
        if (walkClips.Length == 0 || velocity < Standing || now - lastTimeWalkSoundPlayed < WalkPeriod * (RefVelocity / velocity))
            return;
        lastTimeWalkSoundPlayed = now;
        movementAudioSource ??= new SceneObject("Steps", walker).Add(new SoundSource { InWorld = true });
        var clip = Show.Chance.Of(walkClips);
        movementAudioSource.PlayOnce(clip.Clip, clip.Volume);
    }
}
