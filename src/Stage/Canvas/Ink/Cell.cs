namespace Cairnfall.Stage;

/// <summary>A rectangle in the atlas, in pixels.</summary>
internal sealed record Cell(int X, int Y, int Width, int Height);

/// <summary>A glyph's cell, its offset from the pen on the baseline, and the pen's advance, in shares of the text size, y down.</summary>
internal readonly record struct Glyph(Cell? Cell, float Left, float Top, float Advance);
