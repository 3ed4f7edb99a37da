using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>A grid that positions or sizes keep to: on the ground, in height, or both.</summary>
public sealed record SnapSettings
{
    public Vector3 GridSize { get; init; } = Vector3.One;
    public bool XZ { get; init; }
    public bool Y { get; init; }
    public float YOffset { get; init; }

    /// <summary>Halves go to the even neighbour.</summary>
    public Vector3 Calculate(Vector3 vector) => new(
        XZ ? Snap(vector.X, GridSize.X) : vector.X,
        Y ? YOffset + Snap(vector.Y, GridSize.Y) : vector.Y,
        XZ ? Snap(vector.Z, GridSize.Z) : vector.Z);

    private static float Snap(float value, float grid) => grid * (int)MathF.Round(value / grid, MidpointRounding.ToEven);
}

/// <summary>The grids of a piece of hand-built scenery.</summary>
public class SnapEnviro : Behaviour
{
    public SnapSettings Position { get; init; } = new();
    public SnapSettings Scale { get; init; } = new();
}

public sealed class SnapToGrid : Behaviour
{
    public int GridSize { get; init; } = 2;
}
