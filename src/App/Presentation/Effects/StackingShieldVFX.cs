using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The number of slates and the glow for a damage reduction above MinPercent and up to MaxPercent.</summary>
public sealed record StackingShieldParams(float MinPercent, float MaxPercent, int Slates, float GlowAlpha);

/// <summary>
/// Slates that stand around a hero, more with each stack of the shield, so that they can be counted. Their orbit is wide enough to
/// leave the whole figure in sight. Its only swarm is the glow.
/// </summary>
public sealed class StackingShieldVFX : VFX
{
    private const int MostSlates = 6;

    /// <summary>In units; the height is that of the slates over the middle of the body.</summary>
    private const float RingRadius = 1.2f, SlateSize = 0.38f, Height = -0.4f;

    private const float DegreesPerSecond = 50;

    private float lastPercent;

    public StackingShieldParams[] ParticleParams { get; init; } = [];

    private SceneObject[] Slates => field ??= [.. Object.GetBelow<MeshRenderer>().Select(slate => slate.Object)];

    public static void AddSlates(SceneObject root)
    {
        for (var i = 0; i < MostSlates; i++)
        {
            var slate = new SceneObject("Slate", root) { LocalScale = new(SlateSize) };
            slate.Add(new MeshRenderer(Bits.ShieldSlate));
            slate.Add<LookAtCamera>();
        }
    }

    /// <summary>`percent` is a share from 0 to 1.</summary>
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
        if (Array.Find(ParticleParams, step => step.MinPercent < percent && percent <= step.MaxPercent) is { } look)
            Apply(look);
    }

    /// <summary>The shield does not turn with its hero.</summary>
    protected override void OnLateUpdate() => Object.Rotation = Angles.Euler(0, (float)(Show.Clock.Now * DegreesPerSecond % 360), 0);

    private void Apply(StackingShieldParams look)
    {
        Particles[0].StartColor = Particles[0].StartColor.WithAlpha(look.GlowAlpha);
        foreach (var (i, slate) in Slates.Index())
        {
            slate.Active = i < look.Slates;
            slate.LocalPosition = Vector3.Transform(new Vector3(0, Height, RingRadius), Angles.Euler(0, 360f * i / look.Slates, 0));
        }
    }
}
