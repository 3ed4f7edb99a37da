using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Settings of the camera shake. Lengths in units.
public sealed record ShakeParams
{
    public float Amplitude { get; init; } = 0.2f;

    /// In hertz.
    public float Frequency { get; init; } = 20;

    /// In seconds.
    public float Duration { get; init; } = 0.1f;

    /// A shake from farther away has no effect.
    public float FadeDistance { get; init; } = 5;

    /// The camera's offset, sideways and in depth.
    public Vector2 OffsetAt(float distance, float strength)
    {
        var felt = strength * Math.Clamp(Amplitude - distance * Amplitude / FadeDistance, 0, 1);
        var along = (float)(Show.Clock.Now * Frequency % 1000);
        return felt * new Vector2(Noise.At(0, along), Noise.At(along, 0));
    }
}
