/*
 * Turns a PNG into raw pixel bytes and answers questions about the colours in it. `Of` has the
 * gallery write a page to a temporary file, and `Read` hands the file's bytes to the constructor,
 * which joins the compressed chunks, inflates them and lets `Undo` restore one row after another.
 * From then on the pixels stay as they are: `At` averages a small square of them, and `Share` asks
 * `At` for single pixels across a region.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Cairnfall.Stage.Tests;

/// <summary>The gallery's picture of one of its pages. Places are shares of width and height from the upper left.</summary>
internal sealed class Photo
{
    /// <summary>
    /// The signature's eight bytes are skipped unread. Bit depth, colour type and interlacing are
    /// not looked at either, so the decoder holds only for plain eight-bit RGBA.
    /// </summary>
    private const int HeaderLength = 8, BytesPerPixel = 4;

    private readonly byte[] pixels;
    private readonly int width, height;

    private Photo(byte[] png)
    {
        using var packed = new MemoryStream();
        for (var at = HeaderLength; at < png.Length;)
        {
            var length = BinaryPrimitives.ReadInt32BigEndian(png.AsSpan(at));
            var kind = png.AsSpan(at + 4, 4);
            var body = png.AsSpan(at + 8, length);
            if (kind.SequenceEqual("IHDR"u8))
                (width, height) = (BinaryPrimitives.ReadInt32BigEndian(body), BinaryPrimitives.ReadInt32BigEndian(body[4..]));
            // One zlib stream may be split over several chunks at any byte, so the pieces are
            // joined before anything is inflated.
            if (kind.SequenceEqual("IDAT"u8))
                packed.Write(body);
            // Twelve covers length, kind and checksum, four bytes each. A 13-byte header chunk at
            // 8 puts the next chunk at 33.
            at += length + 12;
        }
        packed.Position = 0;
        using var lines = new ZLibStream(packed, CompressionMode.Decompress);
        pixels = new byte[width * height * BytesPerPixel];
        for (var row = 0; row < height; row++)
        {
            var filter = lines.ReadByte();
            lines.ReadExactly(pixels, row * width * BytesPerPixel, width * BytesPerPixel);
            // Must happen before the next row is read, because that row's filter may refer to the
            // finished bytes of this one.
            Undo(filter, row);
        }
    }

    public static Photo Of(string page, int quality = 0)
    {
        var file = Path.Combine(Path.GetTempPath(), $"cairnfall-{Guid.NewGuid():N}.png");
        var (code, says) =
            Gallery.Run("--page", page, "--picture", file, "--quality", $"{quality}", "--size", "640x360", "--seconds", "0.1");
        Assert.True(code == 0 && File.Exists(file), $"The gallery took no picture of {page}: {says}");
        var photo = Read(file);
        File.Delete(file);
        return photo;
    }

    public static Photo Read(string file) => new(File.ReadAllBytes(file));

    /// <summary>The mean colour of a small square.</summary>
    public Color At(float x, float y, int reach = 2)
    {
        var sum = (R: 0f, G: 0f, B: 0f);
        for (var row = -reach; row <= reach; row++)
        {
            for (var column = -reach; column <= reach; column++)
            {
                // Fractions are cut: in 640x360, (0.5, 0.08) means column 320, row 28. The whole
                // square must lie inside the picture, since a column past the edge lands in a
                // neighbouring row.
                var pixel = (((int)(y * height) + row) * width + (int)(x * width) + column) * BytesPerPixel;
                sum = (sum.R + pixels[pixel], sum.G + pixels[pixel + 1], sum.B + pixels[pixel + 2]);
            }
        }
        var count = 255f * (2 * reach + 1) * (2 * reach + 1);
        return new Color(sum.R / count, sum.G / count, sum.B / count);
    }

    /// <summary>The share of a region's pixels whose colour `like` accepts.</summary>
    public float Share(float left, float top, float right, float bottom, Func<Color, bool> like)
    {
        var (hits, count) = (0, 0);
        for (var y = top; y < bottom; y += 1f / height)
        {
            // Steps are one pixel wide, and the right and bottom edges are left out.
            for (var x = left; x < right; x += 1f / width, count++)
                hits += like(At(x, y, 0)) ? 1 : 0;
        }
        return hits / (float)count;
    }

    private void Undo(int filter, int row)
    {
        var start = row * width * BytesPerPixel;
        for (var i = 0; i < width * BytesPerPixel; i++)
        {
            int left = i >= BytesPerPixel ? pixels[start + i - BytesPerPixel] : 0;
            int up = row > 0 ? pixels[start + i - width * BytesPerPixel] : 0;
            int corner = i >= BytesPerPixel && row > 0 ? pixels[start + i - width * BytesPerPixel - BytesPerPixel] : 0;
            // The sum wraps at 256, as the format wants: 200 plus a prediction of 100 gives 44.
            pixels[start + i] += (byte)(filter switch { 1 => left, 2 => up, 3 => (left + up) / 2, 4 => Nearest(left, up, corner), _ => 0 });
        }
    }

    /// <summary>
    /// Picks the neighbour closest to left + up - corner; ties go to left, then up. For 10, 20 and
    /// 12 the guess is 18, the distances are 8, 2 and 6, and up wins.
    /// </summary>
    private static int Nearest(int left, int up, int corner)
    {
        var guess = left + up - corner;
        var (a, b, c) = (Math.Abs(guess - left), Math.Abs(guess - up), Math.Abs(guess - corner));
        return a <= b && a <= c ? left : b <= c ? up : corner;
    }
}
