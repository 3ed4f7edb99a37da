using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// One cell of a low fence, 2 units along x; its first post closes the cell before.
public static class Fence
{
    public static readonly Model Model = new("Fence", s =>
    {
        s.Ink(Wood, DarkWood).At(-1, .42f, 0).Turn(0, 8, 2).Box(.24f, .86f, .24f, .06f)
            .At(0, .4f, 0).Turn(0, -6, -3).Box(.22f, .82f, .22f, .06f);
        s.Ink(0xD8A468, WoodShade).At(0, .62f, -.13f).Turn(0, 0, 1.5f).Box(2.06f, .17f, .09f, .035f)
            .At(0, .3f, -.13f).Turn(0, 0, -2).Box(2.06f, .17f, .09f, .035f);
    });
}
