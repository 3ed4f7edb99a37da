namespace Cairnfall.App.Presentation;

/// The warning at an enemy's weapon. Its swarms, in order: a flash, a glow that lasts as long as the warning, and one that starts
/// when the warning ends.
public sealed class AttackWarningVFX : VFX
{
    private const int Lasting = 1, Delayed = 2;

    /// Seconds for which the warning stays after the attack.
    private const float Remains = 0.5f;

    /// Duration in seconds. The effect releases itself shortly after it.
    public void Play(float duration)
    {
        Particles[Lasting].Duration = duration;
        Particles[Delayed].StartDelay = duration;
        ReleaseAfter(duration + Remains);
        Play();
    }
}
