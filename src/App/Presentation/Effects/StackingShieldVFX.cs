using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// So many plates of stone, and so bright a glow, for a share of reduced damage above the first value and up to the second.
public sealed record StackingShieldParams(float MinPercent, float MaxPercent, int StonesParticleCount, float GlowAlpha)
{
    /// Surplus stones fall at once.
    public void Apply(ParticleSystem stones, ParticleSystem glow)
    {
        stones.MaxCount = StonesParticleCount;
        glow.StartColor = glow.StartColor.WithAlpha(GlowAlpha);
    }
}

/// Plates of stone around a hero, more with each step of the shield. Its first swarm are the stones, its second the glow.
public sealed class StackingShieldVFX : VFX
{
    private float lastPercent;

    public StackingShieldParams[] ParticleParams { get; init; } = [];

    /// A share from 0 to 1.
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

    /// It does not turn with its hero.
    protected override void OnLateUpdate() => Object.Rotation = Quaternion.Identity;
}
