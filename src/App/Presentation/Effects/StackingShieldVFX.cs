using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The stone count and glow for a damage reduction above MinPercent and up to MaxPercent.
public sealed record StackingShieldParams(float MinPercent, float MaxPercent, int StonesParticleCount, float GlowAlpha)
{
    /// Surplus stones vanish at once.
    public void Apply(ParticleSystem stones, ParticleSystem glow)
    {
        stones.MaxCount = StonesParticleCount;
        glow.StartColor = glow.StartColor.WithAlpha(GlowAlpha);
    }
}

/// Stone plates around a hero, more with each stack of the shield. Swarm 0 is the stones, swarm 1 the glow.
public sealed class StackingShieldVFX : VFX
{
    private float lastPercent;

    public StackingShieldParams[] ParticleParams { get; init; } = [];

    /// `percent` is a share from 0 to 1.
    public void UpdatePercent(float percent)
    {
        Show.Log.Info($"Update stack shield percent {percent} last percent {lastPercent}");
        if (percent <= 0)
        {
            Object.Active = false;
            lastPercent = 0;
            return;
        }
        if (lastPercent == 0)
        {
            Object.Active = true;
            Play();
        }
        if (percent > lastPercent)
            Object.Get<StoredTween>()?.Restart();
        lastPercent = percent;
        Array.Find(ParticleParams, step => step.MinPercent < percent && percent <= step.MaxPercent)?.Apply(Particles[0], Particles[1]);
    }

    /// The shield does not turn with its hero.
    protected override void OnLateUpdate() => Object.Rotation = Quaternion.Identity;
}
