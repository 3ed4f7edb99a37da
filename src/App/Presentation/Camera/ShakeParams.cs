using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Settings of the camera shake. Lengths in units.</summary>
public sealed record ShakeParams
{
    public float Amplitude { get; init; } = 0.2f;

    /// <summary>In hertz.</summary>
    public float Frequency { get; init; } = 20;

    /// <summary>In seconds.</summary>
    public float Duration { get; init; } = 0.1f;

    /// <summary>A shake from farther away has no effect.</summary>
    public float FadeDistance { get; init; } = 5;

    /// <summary>The camera's offset, sideways and in depth.</summary>
    public Vector2 OffsetAt(float distance, float strength)
    {
        var felt = strength * Math.Clamp(Amplitude - distance * Amplitude / FadeDistance, 0, 1);
        var along = (float)(Show.Clock.Now * Frequency % 1000);
        return felt * new Vector2(Noise.At(0, along), Noise.At(along, 0));
    }
}
