namespace Cairnfall.App.Presentation;

/// A flash at the weapon, then a glow that tightens until the blow. Its swarms, in this order: the flash, what lasts as long as
/// the warning, and what begins when it ends.
public sealed class AttackWarningVFX : VFX
{
    private const int Lasting = 1, Delayed = 2;

    /// Seconds.
    public void Play(float duration)
    {
        Particles[Lasting].Duration = duration;
        Particles[Delayed].StartDelay = duration;
        Play();
    }
}
