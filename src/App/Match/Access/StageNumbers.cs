using System.Numerics;
using Cairnfall.Engine;

namespace Cairnfall.App.Match;

/// <summary>Converts between the simulation's fixed-point numbers and the stage's floats.</summary>
public static class StageNumbers
{
    private const float One = 1 << Fixed.FractionBits;

    extension(Fixed number)
    {
        public float ToStage() => number.Raw / One;

        /// <summary>Truncates towards zero.</summary>
        public static Fixed FromStage(float seen) => Fixed.FromRaw((long)(seen * One));
    }

    extension(FixedVec3 place)
    {
        public Vector3 ToStage() => new(place.X.ToStage(), place.Y.ToStage(), place.Z.ToStage());
    }

    extension(FixedVec2 way)
    {
        public Vector2 ToStage() => new(way.X.ToStage(), way.Y.ToStage());
        public static FixedVec2 FromStage(Vector2 seen) => new(Fixed.FromStage(seen.X), Fixed.FromStage(seen.Y));
    }

    extension(FixedQuat turn)
    {
        public Quaternion ToStage() => new(turn.X.ToStage(), turn.Y.ToStage(), turn.Z.ToStage(), turn.W.ToStage());
    }
}
