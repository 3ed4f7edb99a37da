using System.Numerics;
using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

public sealed partial class Sculptor
{
    /// <summary>
    /// An upright contour, inflated to both sides: hearts, shields, stars. The contour runs clockwise as seen along +z, and the place
    /// must see all of it. `flatness` 1 is a round cushion; 4 is a plate with a round edge.
    /// </summary>
    public Sculptor Cushion(ReadOnlySpan<Vector2> contour, float depth, float flatness = 1, int rings = 5)
    {
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var point in contour)
            (low, high) = (MathF.Min(low, point.Y), MathF.Max(high, point.Y));
        for (var ring = -rings; ring < rings; ring++)
        {
            for (var i = 0; i < contour.Length; i++)
            {
                if (ring > -rings)
                {
                    Point(contour, ring, i); Point(contour, ring + 1, i + 1); Point(contour, ring, i + 1);
                }
                if (ring + 1 < rings)
                {
                    Point(contour, ring, i); Point(contour, ring + 1, i); Point(contour, ring + 1, i + 1);
                }
            }
        }
        return this;

        void Point(ReadOnlySpan<Vector2> contour, int ring, int i)
        {
            var along = Position(contour, ring, i + 1) - Position(contour, ring, i - 1);
            var back = Position(contour, ring + 1, i) - Position(contour, ring - 1, i);
            var at = Position(contour, ring, i);
            Corner(at, Math.Abs(ring) == rings ? Vector3.UnitZ * ring : Vector3.Cross(back, along), (at.Y - low) / (high - low));
            // The two sides of a notch would be pushed across each other, and their outline would show as a dark slit. So the face
            // of the cushion is pushed to one side as a whole.
            if (Math.Abs(ring) > 1)
                CollectionsMarshal.AsSpan(corners)[^1].Soft = Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, normals));
        }

        // Ring -rings is the middle of the front, 0 the contour, +rings the middle of the back.
        Vector3 Position(ReadOnlySpan<Vector2> contour, int ring, int i)
        {
            var (sine, cosine) = MathF.SinCos(MathF.PI / 2 * ring / rings);
            var width = Math.Abs(ring) >= rings ? 0 : MathF.Pow(cosine, 1 / flatness);
            return new Vector3(contour[(i + contour.Length) % contour.Length] * width, sine * depth);
        }
    }
}
