namespace Cairnfall.Stage;

/// A rectangle in the atlas, in pixels.
internal sealed record Cell(int X, int Y, int Width, int Height);

/// A glyph: its cell, the cell's offset from the pen on the baseline, and the pen's advance. In shares of the text size, y down.
internal readonly record struct Glyph(Cell? Cell, float Left, float Top, float Advance);
