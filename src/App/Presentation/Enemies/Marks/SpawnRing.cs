using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A harmless dark pit with a violet rim that opens where an enemy will spawn, turns, and closes when it appears.</summary>
internal static class SpawnRing
{
    /// <summary>Units and seconds.</summary>
    private const float Radius = 0.85f, Opens = 0.3f, Closes = 0.2f, Length = 2;

    /// <summary>The share of the radius that the darker middle takes.</summary>
    private const float Depth = 0.6f;

    public static void Lay(SceneObject effect)
    {
        var ring = new SceneObject("Ring", effect);
        ring.Add(new GroundMark { Edge = MarkEdge.Dashed, Radius = Radius, Material = MarkLooks.Pit, Fill = Depth });
        effect.Add(new StoredTween(_ =>
        {
            ring.LocalScale = default;
            return Show.Tweens.Sequence(ring)
                .Append(ring.TweenScale(1, Opens).Ease(Eases.OutBack))
                .Interval(Length - Opens - Closes)
                .Append(ring.TweenScale(0, Closes).Ease(Eases.InBack));
        }));
    }
}
