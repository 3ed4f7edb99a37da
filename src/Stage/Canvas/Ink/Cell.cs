namespace Cairnfall.Stage;

/// A picture in the atlas, in its pixels.
internal sealed record Cell(int X, int Y, int Width, int Height);

/// A letter: its cell, where that lies beside the pen on the baseline, and how far the pen goes on. In shares of the text size, y down.
internal readonly record struct Glyph(Cell? Cell, float Left, float Top, float Advance);
