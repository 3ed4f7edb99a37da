using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// One pooled instance of an effect. The pool hands it out stopped, so that the caller can rotate or tint it before Play.
public class VFX : Behaviour
{
    private ParticleSystem[] particles = [];
    private StoredTween? animation;

    /// Seconds of unscaled time until it returns to its pool; 0 or less means never.
    public float ReleaseInstanceAfter { get; set; } = -1;

    public bool ShakeCamera { get; set; }

    /// In seconds.
    public float ShakeDelay { get; set; }

    /// From 0 to 1.
    public float ShakeStrength { get; set; }

    /// The effect's particle systems, the main one first.
    protected IReadOnlyList<ParticleSystem> Particles => particles;

    internal VFXPool? Pool { get; set; }

    /// Counts how often the instance was handed out, so that a timer of one use cannot affect the next.
    internal int Use { get; set; }
    internal bool IsInUse { get; set; }

    public void Initialize()
    {
        var use = Use;
        if (ShakeCamera)
            Show.Tweens.After(ShakeDelay, Shake, unscaled: true);
        if (ReleaseInstanceAfter > 0)
            Show.Tweens.After(ReleaseInstanceAfter, () => ReleaseUse(use), unscaled: true);
        animation?.Restart();
    }

    public virtual void Play()
    {
        foreach (var system in particles)
            system.Play();
    }

    public void Shake()
    {
        if (!IsDestroyed && CameraRig.Exist)
            CameraRig.Instance.Shake(Object.Position, ShakeStrength);
    }

    public void ReleaseInstance() => ReleaseUse(Use);

    internal void Silence()
    {
        foreach (var system in particles)
        {
            system.Stop();
            system.Clear();
        }
    }

    protected override void OnWake()
    {
        particles = [.. Object.GetBelow<ParticleSystem>()];
        animation = Object.Get<StoredTween>();
    }

    private void ReleaseUse(int use)
    {
        if (use == Use)
            Pool?.Release(this);
    }
}
