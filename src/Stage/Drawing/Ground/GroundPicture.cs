using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// A module's ground texture. It stores amounts of path, water, tone and paving instead of colours, so edges stay sharp at any
/// size. Plain data, made by the worker.
/// </summary>
internal sealed class GroundPicture
{
    private const float TexelsPerUnit = 8;

    private GroundPicture(int width, int height, Vector2 texel, byte[] pixels, Matrix4x4[][] tufts)
    {
        (Width, Height) = (width, height);
        Pixels = pixels;
        Tufts = tufts;
        Patches = new GroundPatches(pixels, width, height, texel);
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>Four bytes each: path, water, tone, paving or thicket; 128 is the edge, and 32 that of a thicket.</summary>
    public byte[] Pixels { get; }

    /// <summary>Grass relative to the near left corner, in strips of 4 units, near to far. Any prefix of one is evenly spread.</summary>
    public Matrix4x4[][] Tufts { get; }

    public GroundPatches Patches { get; }

    public static GroundPicture Paint(GroundPlan plan)
    {
        GroundPatterns.Prepare();
        var fields = new GroundFields(plan);
        var area = plan.Everything;
        var size = TextureSize.Near(area.Size * TexelsPerUnit);
        var (width, height) = ((int)size.X, (int)size.Y);
        var texel = area.Size / size;
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var at = area.Min + new Vector2(x + 0.5f, y + 0.5f) * texel;
                var field = fields.At(at);
                var pixel = (y * width + x) * 4;
                (pixels[pixel], pixels[pixel + 1], pixels[pixel + 2], pixels[pixel + 3])
                    = (Byte(field.X), Byte(field.Y), Byte(field.Z), Byte(field.W));
            }
        }
        return new GroundPicture(width, height, texel, pixels, GroundGrowth.Plant(plan, fields));
    }

    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
