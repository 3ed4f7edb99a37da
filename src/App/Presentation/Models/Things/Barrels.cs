using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// The model of the explosive barrel.
public static class Barrels
{
    public static readonly Model Powder = new("Barrel", s =>
    {
        s.Ink(0xD0583F, 0x8A2B36).Lathe(16, (0, 0), (.42f, 0), (.46f, .08f), (.56f, .6f), (.46f, 1.12f), (.42f, 1.2f), (0, 1.2f));
        s.Ink(Iron, IronShade).At(0, .26f, 0).Ring(.5f, .05f, 16).At(0, .94f, 0).Ring(.5f, .05f, 16);
        s.Ink(DarkWood).At(0, 1.2f, 0).Ring(.42f, .05f, 16);
        s.Ink(0xE9B85C).At(0, .6f, -.53f).Turn(0, 0, 45).Box(.34f, .34f, .08f, .03f);
        s.Ink(Eye, Eye).At(0, .64f, -.575f).Box(.055f, .18f, .03f, .02f).At(0, .5f, -.575f).Ball(.035f, 6, 4);
        s.Ink(Cream).At(0, 1.2f, 0).Turn(10, 0, -18).Lathe(6, (.035f, 0), (.03f, .2f));
        s.Glow(Flame).At(.07f, 1.44f, .03f).Ball(.075f, 8, 5);
    });
}
