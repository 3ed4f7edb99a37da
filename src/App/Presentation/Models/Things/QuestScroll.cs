/*
 * Sculpts a sheet with a roll at its top and bottom edge, then lays the writing and the seal just
 * in front of it, towards negative z.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The sign of quests: an open scroll with three lines and a red seal. It faces the camera.</summary>
public static class QuestScroll
{
    public static readonly Model Model = new("QuestScroll", s =>
    {
        s.Ink(0xFFF6DC, 0xF0D9A6).At(0, 0, 0).Box(1.05f, 1.3f, .06f, .02f);
        foreach (var y in (float[])[.66f, -.66f])
        {
            // The turn lays the roll along x, from -.6 to .6, and the knobs at .68 cover its ends.
            s.Ink(0xFFF0C8, 0xDDB878).At(-.6f, y, -.04f).Turn(0, 0, -90).Lathe(14, (0, 0), (.15f, 0), (.15f, 1.2f), (0, 1.2f));
            s.Ink(Wood, WoodShade).At(-.68f, y, -.04f).Ball(.11f).At(.68f, y, -.04f).Ball(.11f);
        }
        // Each centre is chosen so that the lines start at the same left edge: 0 - .36, -.06 - .3
        // and -.19 - .17 all give -.36.
        s.Painted(lines => lines.Ink(0x9A6238, 0x9A6238)
            .At(0, .3f, -.04f).Box(.72f, .08f, .02f, .01f)
            .At(-.06f, .09f, -.04f).Box(.6f, .08f, .02f, .01f)
            .At(-.19f, -.12f, -.04f).Box(.34f, .08f, .02f, .01f));
        s.Ink(0xF0545C, Red).At(.26f, -.26f, -.05f).Size(1, 1, .35f).Ball(.19f, 12, 8);
    });
}
