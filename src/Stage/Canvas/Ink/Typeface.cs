using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>The interface's font, measured and baked into the atlas once.</summary>
internal static unsafe class Typeface
{
    /// <summary>Height of the font's lines for a text size of 1.</summary>
    private const float FontLine = 1.362f;

    /// <summary>From the top of a font line to the baseline, for a text size of 1.</summary>
    private const float FontRise = 1.069f;

    /// <summary>Height of a capital letter for a text size of 1.</summary>
    public const float Capital = 0.714f;

    /// <summary>Pixels in the atlas for a text size of 1.</summary>
    public const float Em = 64;

    private const string Letters = "ÄÖÜäöüßéèáàçñ×…–—’“”•°€";

    private static readonly Lazy<Dictionary<int, Glyph>> Glyphs = new(Bake);

    /// <summary>Bakes the letters on another thread, ahead of the first text.</summary>
    public static void Prepare() => Task.Run(static () => Glyphs.Value);

    public static Glyph Of(char letter) => Glyphs.Value.TryGetValue(letter, out var glyph) ? glyph : Glyphs.Value['?'];

    private static Dictionary<int, Glyph> Bake()
    {
        using var stream = typeof(Typeface).Assembly.GetManifestResourceStream("ui.ttf")!;
        var file = new byte[stream.Length];
        stream.ReadExactly(file);
        int[] codes = [.. Enumerable.Range(32, 95), .. Letters.Select(letter => (int)letter)];
        const int fine = (int)(Em * FontLine * GlyphBaker.Fine + 0.5f);
        GlyphInfo* infos;
        fixed (byte* data = file)
        fixed (int* wanted = codes)
            infos = Raylib.LoadFontData(data, file.Length, fine, wanted, codes.Length, FontType.Default);

        // Cells are allocated in a fixed order, so that every run draws the same pixels.
        var glyphs = new Glyph[codes.Length];
        for (var i = 0; i < codes.Length; i++)
            glyphs[i] = Place(infos[i], codes[i] != ' ');
        Parallel.For(0, codes.Length, i => Ink(infos[i].Image, glyphs[i].Cell));
        Raylib.UnloadFontData(infos, codes.Length);
        return codes.Zip(glyphs).ToDictionary(pair => pair.First, pair => pair.Second);
    }

    private static Glyph Place(GlyphInfo info, bool visible)
    {
        const float fine = Em * GlyphBaker.Fine;
        var cell = visible && info.Image.Width > 0 ? GlyphBaker.Place(info.Image.Width, info.Image.Height) : null;
        var padding = Atlas.Padding / Em;
        return new(cell, info.OffsetX / fine - padding, info.OffsetY / fine - FontRise - padding, info.AdvanceX / fine);
    }

    private static void Ink(Image image, Cell? cell)
    {
        if (cell is not null)
            GlyphBaker.Bake(new((byte*)image.Data, image.Width * image.Height), image.Width, image.Height, cell);
    }
}
