namespace Cairnfall.App.Presentation;

/// <summary>
/// One use of a pooled effect. Keep this in a field, never the effect itself: after its release the pool hands the same
/// instance to the next caller, and a stale handle leaves that use alone. The default holds nothing.
/// </summary>
public readonly struct HeldVFX(VFX? effect)
{
    private readonly int use = effect?.Use ?? 0;

    /// <summary>Null once this use has ended.</summary>
    public VFX? Effect => effect is { IsInUse: true, IsDestroyed: false } && effect.Use == use ? effect : null;

    public void Release() => Effect?.ReleaseInstance();
}
