using System.Numerics;

namespace Cairnfall.Stage;

internal readonly struct Frustum
{
    private readonly Plane left, right, bottom, top, near, far;

    public Frustum(CameraView camera) : this(camera.View * camera.Projection) { }

    public Frustum(Matrix4x4 m)
    {
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        var (x, y) = (new Vector4(m.M11, m.M21, m.M31, m.M41), new Vector4(m.M12, m.M22, m.M32, m.M42));
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        (left, right, bottom, top) = (Side(w + x), Side(w - x), Side(w + y), Side(w - y));
        (near, far) = (Side(w + z), Side(w - z));
    }

    public bool Sees(Vector3 centre, float radius)
        => Distance(left, centre) > -radius && Distance(right, centre) > -radius && Distance(bottom, centre) > -radius
            && Distance(top, centre) > -radius && Distance(near, centre) > -radius && Distance(far, centre) > -radius;

    /// <summary>Tests an axis-aligned box, given by its centre and half its size.</summary>
    public bool SeesBox(Vector3 centre, Vector3 half)
        => Reaches(left, centre, half) && Reaches(right, centre, half) && Reaches(bottom, centre, half)
            && Reaches(top, centre, half) && Reaches(near, centre, half) && Reaches(far, centre, half);

    private static bool Reaches(Plane plane, Vector3 centre, Vector3 half)
        => Distance(plane, centre) > -Vector3.Dot(Vector3.Abs(plane.Normal), half);

    private static float Distance(Plane plane, Vector3 point) => Plane.DotCoordinate(plane, point);
    private static Plane Side(Vector4 value) => Plane.Normalize(new Plane(value));
}
