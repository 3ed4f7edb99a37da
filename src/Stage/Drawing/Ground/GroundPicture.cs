using System.Numerics;

namespace Cairnfall.Stage;

/// A module's ground texture. It stores amounts of path, water, tone and paving instead of colours, so edges stay sharp at any
/// size. Plain data, made by the worker.
internal sealed class GroundPicture
{
    private const float TexelsPerUnit = 8;

    /// The fourth channel's value for open ground; lower is the dark of thickets, higher is paving.
    private const float Open = 0.25f;

    private GroundPicture(int width, int height, byte[] pixels, Matrix4x4[][] tufts)
    {
        (Width, Height) = (width, height);
        Pixels = pixels;
        Tufts = tufts;
        Patches = new GroundPatches(pixels, width, height, TexelsPerUnit);
    }

    public int Width { get; }
    public int Height { get; }

    /// Four bytes each: path, water, tone, paving or thicket; 128 is the edge, and 32 that of a thicket.
    public byte[] Pixels { get; }

    /// Grass transforms relative to the near left corner, in strips of 4 units from near to far. Any prefix of a strip is evenly spread.
    public Matrix4x4[][] Tufts { get; }

    public GroundPatches Patches { get; }

    public static GroundPicture Paint(GroundPlan plan)
    {
        GroundPatterns.Prepare();
        var area = plan.Everything;
        var (width, height) = ((int)(area.Width * TexelsPerUnit), (int)(area.Height * TexelsPerUnit));
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var at = area.Min + new Vector2(x + 0.5f, y + 0.5f) / TexelsPerUnit;
                var field = Field(plan, at);
                var pixel = (y * width + x) * 4;
                (pixels[pixel], pixels[pixel + 1], pixels[pixel + 2], pixels[pixel + 3])
                    = (Byte(field.X), Byte(field.Y), Byte(field.Z), Byte(field.W));
            }
        }
        return new GroundPicture(width, height, pixels, GroundGrowth.Plant(plan));
    }

    /// Path, water, tone, and paving or thicket, at a place relative to the near left corner of the cells.
    internal static Vector4 Field(GroundPlan plan, Vector2 at)
    {
        var seed = plan.Seed * 17.3f;
        var (x, y) = (at.X - plan.Width / 2 + plan.Aside + seed, at.Y + plan.Begins + seed);
        var slow = Hills.At(x * 0.45f, y * 0.45f);
        var quick = Hills.At(x * 1.3f, y * 1.3f);
        var tone = slow * 0.6f + quick * 0.3f + Hills.At(x * 3.7f, y * 3.7f) * 0.1f;
        var shares = Shares(plan, at / plan.CellSize);
        var wobble = (slow - 0.5f) * 0.30f + (quick - 0.5f) * 0.26f;
        // Darkening starts slightly outside the thicket, as a contact shadow.
        var dark = Math.Clamp((shares.W - 0.25f) * 4, 0, 1);
        return new Vector4(shares.X + wobble, shares.Y + wobble * 0.4f, tone, Open + (1 - 2 * Open) * shares.Z - Open * dark);
    }

    /// How much of each kind is around a point, measured in cells: 0.5 on the border between two.
    private static Vector4 Shares(GroundPlan plan, Vector2 cell)
    {
        var from = cell - new Vector2(0.5f);
        var (column, row) = ((int)MathF.Floor(from.X), (int)MathF.Floor(from.Y));
        var (right, far) = (Soft(from.X - column), Soft(from.Y - row));
        return Vector4.Lerp(
            Vector4.Lerp(Kind(plan.At(column, row)), Kind(plan.At(column + 1, row)), right),
            Vector4.Lerp(Kind(plan.At(column, row + 1)), Kind(plan.At(column + 1, row + 1)), right), far);
    }

    private static Vector4 Kind(GroundKind kind) => kind switch
    {
        // More than 1, so that cells that touch at a corner join.
        GroundKind.Path => 1.3f * Vector4.UnitX,
        GroundKind.Water => Vector4.UnitY,
        // Earth lies under paving, so that no grass shows between it and a path.
        GroundKind.Paving or GroundKind.Boards => new Vector4(0.85f, 0, 1, 0),
        GroundKind.Thicket => Vector4.UnitW,
        _ => Vector4.Zero,
    };

    private static float Soft(float share) => share * share * (3 - 2 * share);
    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
