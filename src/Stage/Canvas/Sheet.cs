using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>A plane to draw on, anywhere in space: its origin and the vectors of one unit right and one unit up.</summary>
public readonly record struct Sheet(Vector3 Origin, Vector3 Right, Vector3 Up)
{
    /// <summary>Screen pixels, counted from the lower left.</summary>
    public static readonly Sheet Screen = new(Vector3.Zero, Vector3.UnitX, Vector3.UnitY);

    public Vector3 At(Vector2 point) => Origin + Right * point.X + Up * point.Y;

    /// <summary>The sheet of a child with this local position, rotation and scale.</summary>
    public Sheet Below(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var origin = At(new(position.X, position.Y));
        if (rotation.IsIdentity)
            return new(origin, Right * scale.X, Up * scale.Y);
        var right = Vector3.Transform(Vector3.UnitX, rotation) * scale.X;
        var up = Vector3.Transform(Vector3.UnitY, rotation) * scale.Y;
        return new(origin, Right * right.X + Up * right.Y, Right * up.X + Up * up.Y);
    }

    /// <summary>Converts a screen point to this sheet's coordinates; null if the sheet is seen edge-on.</summary>
    public Vector2? Find(Vector2 screenPoint)
    {
        var wide = Right.X * Up.Y - Right.Y * Up.X;
        if (MathF.Abs(wide) < 1e-9f)
            return null;
        var (x, y) = (screenPoint.X - Origin.X, screenPoint.Y - Origin.Y);
        return new((x * Up.Y - y * Up.X) / wide, (y * Right.X - x * Right.Y) / wide);
    }
}
