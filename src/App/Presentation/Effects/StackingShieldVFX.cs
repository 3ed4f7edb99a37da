using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The number of stones and the glow for a damage reduction above MinPercent and up to MaxPercent.
public sealed record StackingShieldParams(float MinPercent, float MaxPercent, int Stones, float GlowAlpha);

/// Stones that circle a hero, more with each stack of the shield, so that they can be counted. Its only swarm is the glow.
public sealed class StackingShieldVFX : VFX
{
    private const int MostStones = 6;

    /// In units.
    private const float RingRadius = 1, StoneSize = 0.36f;

    private const float DegreesPerSecond = 50;

    private static readonly Color[] grey = [Color.Hex(0xD9DBE6), Color.Hex(0xA9ACC0)];

    private float lastPercent;

    public StackingShieldParams[] ParticleParams { get; init; } = [];

    private SceneObject[] Stones => field ??= [.. Object.GetBelow<MeshRenderer>().Select(stone => stone.Object)];

    public static void AddStones(SceneObject root)
    {
        for (var i = 0; i < MostStones; i++)
        {
            var stone = new SceneObject("Stone", root) { LocalScale = new(StoneSize) }.Add(new MeshRenderer(Bits.ShieldStone));
            stone.OwnMaterial.Set("_Color", grey[i % 2]);
        }
    }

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
        if (Array.Find(ParticleParams, step => step.MinPercent < percent && percent <= step.MaxPercent) is { } look)
            Apply(look);
    }

    /// The shield does not turn with its hero.
    protected override void OnLateUpdate() => Object.Rotation = Angles.Euler(0, (float)(Show.Clock.Now * DegreesPerSecond % 360), 0);

    private void Apply(StackingShieldParams look)
    {
        Particles[0].StartColor = Particles[0].StartColor.WithAlpha(look.GlowAlpha);
        foreach (var (i, stone) in Stones.Index())
        {
            stone.Active = i < look.Stones;
            stone.LocalRotation = Angles.Euler(0, 360f * i / look.Stones, 0);
            stone.LocalPosition = Vector3.Transform(RingRadius * Vector3.UnitZ, stone.LocalRotation);
        }
    }
}
