using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// One cell of a low fence, 2 units along x.
public static class Fence
{
    public static readonly Model Model = new("Fence", s =>
    {
        foreach (var at in Strew.Rows(3, 1))
            s.Ink(Wood, DarkWood).At(at.X, 0, 0).Turn(0, at.Turn, at.Luck * 8 - 4).Lathe(6, (.17f, 0), (.16f, .74f + at.Luck * .1f))
                .Ink(0xE9C48C, Wood).Lathe(6, (.16f, .74f + at.Luck * .1f), (0, .98f));
        s.Ink(0xB87C48, DarkWood).At(0, .58f, -.16f).Turn(0, 0, 1.5f).Box(2.06f, .17f, .09f, .035f)
            .At(0, .24f, -.16f).Turn(0, 0, -2).Box(2.06f, .17f, .09f, .035f);
    });
}
