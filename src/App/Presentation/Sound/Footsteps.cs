using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Plays footsteps at a rate that follows the speed, or one looping sound while the character moves.</summary>
public sealed class Footsteps
{
    private const float Standing = 0.01f, Variation = 0.07f;

    private double lastTimeWalkSoundPlayed = double.NegativeInfinity;
    private SoundSource? movementAudioSource;

    /// <summary>Seconds of real time between steps at RefVelocity. 0 or less loops the first clip.</summary>
    public float WalkPeriod { get; init; } = 0.265f;

    /// <summary>In units per second.</summary>
    public float RefVelocity { get; init; } = 5;

    public void Walk(SceneObject walker, AudioClipData[] walkClips, float velocity)
    {
        // In a pause the match still reports the last speed, but nobody walks.
        if (walkClips.Length == 0 || Show.Clock.Scale == 0)
            return;
        movementAudioSource ??= new SceneObject("Steps", walker).Add(new SoundSource { InWorld = true, Loop = WalkPeriod <= 0 });
        if (WalkPeriod <= 0)
            Glide(movementAudioSource, walkClips[0], isMoving: velocity >= Standing);
        else if (velocity >= Standing)
            Step(movementAudioSource, walkClips, velocity);
    }

    private static void Glide(SoundSource source, AudioClipData clip, bool isMoving)
    {
        if (isMoving == source.IsPlaying)
            return;
        source.Clip = clip.Clip;
        source.Volume = clip.Volume;
        if (isMoving)
            source.Play();
        else
            source.Stop();
    }

    private void Step(SoundSource source, AudioClipData[] walkClips, float velocity)
    {
        var now = Show.Clock.Real;
        if (now - lastTimeWalkSoundPlayed < WalkPeriod * (RefVelocity / velocity))
            return;
        lastTimeWalkSoundPlayed = now;
        source.PlayVaried(Show.Chance.Of(walkClips), Variation);
    }
}
