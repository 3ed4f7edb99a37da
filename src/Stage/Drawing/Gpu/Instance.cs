using System.Numerics;
using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// <summary>One instance of a model in GPU layout: three rows of its matrix, then its colours.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct Instance
{
    public Vector4 X, Y, Z;

    /// <summary>Multiplies the colour; alpha below 1 lets the ground show through.</summary>
    public Vector4 Tint;

    /// <summary>The rim light's colour, and the strength of the white flash.</summary>
    public Vector4 Glow;

    public Instance(Matrix4x4 place, Vector4 tint, Vector4 glow)
    {
        X = new Vector4(place.M11, place.M21, place.M31, place.M41);
        Y = new Vector4(place.M12, place.M22, place.M32, place.M42);
        Z = new Vector4(place.M13, place.M23, place.M33, place.M43);
        (Tint, Glow) = (tint, glow);
    }

    /// <summary>Solid instances have an outline and need no blending.</summary>
    public readonly bool IsSolid => Tint.W >= 0.9f;

    public static Instance Of(Drawn drawn, Matrix4x4 place)
    {
        var tint = drawn.Input(MaterialInput.Color, Vector4.One);
        tint.W *= drawn.Input(MaterialInput.Alpha, 1);
        var glow = drawn.Input(MaterialInput.Glow, default(Vector4)) + drawn.Input(MaterialInput.Gradient, default(Vector4));
        glow.W = drawn.Input(MaterialInput.Blend, 0);
        return new Instance(place, tint, glow);
    }
}
