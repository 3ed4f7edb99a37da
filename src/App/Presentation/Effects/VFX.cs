using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// One copy of an effect. Its pool hands it out silent: whoever asked for it may still turn or colour it, and then plays it.
public class VFX : Behaviour
{
    private ParticleSystem[] particles = [];
    private StoredTween? animation;

    /// Seconds of unscaled time after which it goes back by itself; 0 or less is never.
    public float ReleaseInstanceAfter { get; set; } = -1;

    public bool ShakeCamera { get; set; }

    /// In seconds.
    public float ShakeDelay { get; set; }

    /// The strongest is 1.
    public float ShakeStrength { get; set; }

    /// All swarms of it, the main one first.
    protected IReadOnlyList<ParticleSystem> Particles => particles;

    internal VFXPool? Pool { get; set; }

    /// Counts how often it was handed out: what was planned for one use must not touch the next.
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
