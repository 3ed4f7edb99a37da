using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// Builds a mesh from rounded parts. Set the colour (Ink), the bone (On) and the position (At), then add parts:
/// s.Ink(0x2E77D3).On("chest").At(0, .2f, 0).Ball(.3f). Units and degrees; positions are relative to the bone's joint.
/// </summary>
public sealed partial class Sculptor
{
    private const int LargestByte = 255;

    /// <summary>
    /// At any roundness a lathed part keeps `FewestSides` sides, or `SidesPerRadius` for each unit of its radius if that is more: a wide
    /// hexagon catches the eye.
    /// </summary>
    private const int FewestSides = 6, SidesPerRadius = 14;

    /// <summary>Hedges and trees are hundreds of balls, so balls gain sides more slowly.</summary>
    private const int SidesPerBallRadius = 7;

    private static readonly Vector3 FootShade = new(0.72f, 0.70f, 0.78f);

    private readonly List<Vertex> corners = [];
    private readonly BoneTree? bones;
    private readonly float roundness, scale;

    private byte bone;
    private Vector3 place, turn, size = Vector3.One;
    private Matrix4x4 matrix = Matrix4x4.Identity, normals = Matrix4x4.Identity;
    private Vector3 colour = Vector3.One, foot = Vector3.One;
    private float glow;

    /// <summary>`scale` is the one at which the mesh is usually drawn: a small mesh needs fewer sides.</summary>
    public Sculptor(BoneTree? bones = null, float roundness = 1, float scale = 1)
        => (this.bones, this.roundness, this.scale) = (bones, roundness, scale);

    /// <summary>Sets the colour of the next parts: 0x2E77D3. They darken towards their foot, as a contact shadow.</summary>
    public Sculptor Ink(uint rgb)
    {
        var top = Paint(rgb);
        return Ink(top, top * FootShade);
    }

    public Sculptor Ink(uint rgb, uint footRgb) => Ink(Paint(rgb), Paint(footRgb));

    /// <summary>Sets an emissive colour.</summary>
    public Sculptor Glow(uint rgb, float strength = 1)
    {
        Ink(rgb, rgb);
        glow = strength;
        return this;
    }

    public Sculptor On(string name)
    {
        bone = (byte)(bones ?? throw new InvalidOperationException($"There is no bone {name}: this model has none.")).Index(name);
        return At(0, 0, 0);
    }

    /// <summary>Sets the position of the next parts and resets Turn and Size.</summary>
    public Sculptor At(float x, float y, float z)
    {
        (place, turn, size) = (new Vector3(x, y, z), Vector3.Zero, Vector3.One);
        return Place();
    }

    public Sculptor Turn(float x, float y, float z)
    {
        turn = new Vector3(x, y, z);
        return Place();
    }

    public Sculptor Size(float x, float y, float z)
    {
        size = new Vector3(x, y, z);
        return Place();
    }

    public Sculptor Size(float all) => Size(all, all, all);

    private static Vector3 Paint(uint rgb) => new Vector3(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) / LargestByte;

    private Sculptor Ink(Vector3 top, Vector3 low)
    {
        (colour, foot, glow) = (top, low, 0);
        return this;
    }

    private Sculptor Place()
    {
        var rotation = Matrix4x4.CreateFromYawPitchRoll(Angles.Radians(turn.Y), Angles.Radians(turn.X), Angles.Radians(turn.Z));
        matrix = Matrix4x4.CreateScale(size) * rotation * Matrix4x4.CreateTranslation(place + (bones?.Rest[bone] ?? default));
        normals = Matrix4x4.CreateScale(Vector3.One / size) * rotation;
        return this;
    }

    /// <summary>Height: 0 at the foot of the part, 1 at its top.</summary>
    private void Corner(Vector3 position, Vector3 normal, float height)
    {
        var ink = Vector3.Lerp(foot, colour, Math.Clamp(height * 1.25f, 0, 1)) * LargestByte;
        corners.Add(new Vertex
        {
            Position = Vector3.Transform(position, matrix),
            Normal = Vector3.Normalize(Vector3.TransformNormal(normal, normals)),
            Color = (uint)ink.X | (uint)ink.Y << 8 | (uint)ink.Z << 16 | (uint)((1 - glow) * LargestByte) << 24,
            Bone = bone,
        });
    }
}
