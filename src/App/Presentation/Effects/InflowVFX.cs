using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>An effect that runs from a place in the world to its character, in a low arc. Its particles stay behind as a trail.</summary>
public sealed class InflowVFX : VFX
{
    /// <summary>In units.</summary>
    private const float ArcHeight = 0.7f;

    private Vector3 from;
    private float way;

    /// <summary>Seconds until it arrives.</summary>
    public float Duration { get; init; } = 0.35f;

    public void PlayFrom(Vector3 place)
    {
        from = place;
        way = 0;
        Object.Position = place;
        Play();
    }

    protected override void OnLateUpdate()
    {
        way = MathF.Min(1, way + Show.Clock.Delta / Duration);
        Object.Position = Vector3.Lerp(from, Object.Parent?.Position ?? from, way) + 4 * ArcHeight * way * (1 - way) * Vector3.UnitY;
    }

    protected override void OnWorldShifted(Vector3 shift) => from += shift;
}
