using System.Numerics;
using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

// Modifiers of parts: each applies to the parts made inside its callback.
public sealed partial class Sculptor
{
    private Span<Vertex> Since(int first) => CollectionsMarshal.AsSpan(corners)[first..];

    /// <summary>Makes the parts of the right side and their mirror picture, on the bones whose names end in L instead of R.</summary>
    public Sculptor Both(Action<Sculptor> right)
    {
        var first = corners.Count;
        right(this);
        var last = corners.Count;
        for (var i = first; i < last; i += 3)
        {
            corners.Add(Mirror(corners[i]));
            corners.Add(Mirror(corners[i + 2]));
            corners.Add(Mirror(corners[i + 1]));
        }
        return this;
    }

    private Vertex Mirror(Vertex corner) => corner with
    {
        Position = corner.Position with { X = -corner.Position.X },
        Normal = corner.Normal with { X = -corner.Normal.X },
        Soft = corner.Soft with { X = -corner.Soft.X },
        Bone = bones?.Opposite(corner.Bone) ?? corner.Bone,
        SecondBone = bones?.Opposite(corner.SecondBone) ?? corner.SecondBone,
    };

    /// <summary>Flat shading, for rocks, blades and crystals.</summary>
    public Sculptor Carved(Action<Sculptor> parts)
    {
        var first = corners.Count;
        parts(this);
        var cut = Since(first);
        for (var i = 0; i < cut.Length; i += 3)
        {
            var normal = Vector3.Normalize(Vector3.Cross(cut[i + 1].Position - cut[i].Position, cut[i + 2].Position - cut[i].Position));
            cut[i].Normal = cut[i + 1].Normal = cut[i + 2].Normal = normal;
        }
        return this;
    }

    /// <summary>Moves every point of the parts. `bend` gets and returns a position relative to the bone's joint.</summary>
    public Sculptor Bent(Action<Sculptor> parts, Func<Vector3, Vector3> bend)
    {
        var first = corners.Count;
        parts(this);
        foreach (ref var corner in Since(first))
        {
            var joint = bones?.Rest[corner.Bone] ?? default;
            corner.Position = joint + bend(corner.Position - joint);
        }
        return this;
    }

    /// <summary>Skins the parts to two bones. `weight`: the second's share, 0 to 1, at a position relative to the first's joint.</summary>
    public Sculptor Between(string second, Func<Vector3, float> weight, Action<Sculptor> parts)
    {
        var first = corners.Count;
        parts(this);
        foreach (ref var corner in Since(first))
        {
            corner.SecondBone = (byte)bones!.Index(second);
            corner.SecondWeight = (byte)(Math.Clamp(weight(corner.Position - bones.Rest[corner.Bone]), 0, 1) * LargestByte);
        }
        return this;
    }

    /// <summary>Makes `parts` at higher quality levels and `rough` at the lowest.</summary>
    public Sculptor Fine(Action<Sculptor> parts, Action<Sculptor>? rough = null)
    {
        (roundness < 0.5f ? rough : parts)?.Invoke(this);
        return this;
    }

    /// <summary>Parts without an outline, as if painted on: eyes, brows, buttons.</summary>
    public Sculptor Painted(Action<Sculptor> parts)
    {
        var first = corners.Count;
        parts(this);
        foreach (ref var corner in Since(first))
            corner.IsPainted = 1;
        return this;
    }

    /// <summary>Welds equal vertices and builds the indexed shape.</summary>
    public Shape Finish()
    {
        var soft = new Dictionary<(Vector3, byte), Vector3>();
        foreach (var corner in corners)
        {
            var key = (Rounded(corner.Position), corner.Bone);
            soft[key] = soft.GetValueOrDefault(key) + corner.Normal;
        }

        var known = new Dictionary<(Vector3, Vector3, uint, byte), ushort>();
        var vertices = new List<Vertex>();
        var triangles = new ushort[corners.Count];
        for (var i = 0; i < triangles.Length; i++)
        {
            var corner = corners[i];
            var key = (Rounded(corner.Position), Rounded(corner.Normal), corner.Color, corner.Bone);
            if (!known.TryGetValue(key, out triangles[i]))
            {
                known[key] = triangles[i] = checked((ushort)vertices.Count);
                if (corner.IsPainted == 1)
                    corner.Soft = default;
                else if (corner.Soft == default)
                    corner.Soft = Vector3.Normalize(soft[(key.Item1, corner.Bone)] + corner.Normal * 1e-3f);
                vertices.Add(corner);
            }
        }
        return new Shape([.. vertices], triangles);
    }

    private static Vector3 Rounded(Vector3 value) => new(MathF.Round(value.X, 3), MathF.Round(value.Y, 3), MathF.Round(value.Z, 3));
}
