using Raylib_cs;

namespace Cairnfall.Stage;

/// The letters of the interface, measured and baked once.
internal static unsafe class Typeface
{
    /// Height of the font's lines for a text size of 1.
    private const float FontLine = 1.362f;

    /// From the top of a font line to the baseline, for a text size of 1.
    private const float FontRise = 1.069f;

    /// Height of a capital letter for a text size of 1.
    public const float Capital = 0.714f;

    /// Pixels in the atlas for a text size of 1.
    public const float Em = 64;

    private const string Letters = "ÄÖÜäöüßéèáàçñ×…–—’“”•°€";

    private static readonly Lazy<Dictionary<int, Glyph>> Glyphs = new(Bake);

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

        var glyphs = new Dictionary<int, Glyph>();
        for (var i = 0; i < codes.Length; i++)
            glyphs[codes[i]] = Keep(infos[i], codes[i] != ' ');
        Raylib.UnloadFontData(infos, codes.Length);
        return glyphs;
    }

    private static Glyph Keep(GlyphInfo info, bool visible)
    {
        const float fine = Em * GlyphBaker.Fine;
        var (width, height) = (info.Image.Width, info.Image.Height);
        var cell = visible && width > 0 ? GlyphBaker.Bake(new((byte*)info.Image.Data, width * height), width, height) : null;
        var padding = Atlas.Padding / Em;
        return new(cell, info.OffsetX / fine - padding, info.OffsetY / fine - FontRise - padding, info.AdvanceX / fine);
    }
}
