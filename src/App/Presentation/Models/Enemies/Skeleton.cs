/*
 * Gives the plain skeleton its horns and axe on top of the shared dead body, and takes the shared
 * motions unchanged, so an edit to DeadMotions.Table shows here directly.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Biped;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The Skeleton's figure: horned skull, violet loincloth, small axe.</summary>
public static class Skeleton
{
    public static readonly Model Model = new("Skeleton", s =>
    {
        DeadBody.Sculpt(s);
        Horns(s);
        Axe(s);
    }, Bones);

    public static readonly MotionTable Motions = DeadMotions.Table;

    /// <summary>
    /// The tip is the centre of the axe head as Axe places it; move both together.
    /// </summary>
    public static readonly Figure Figure = new(Model, Motions) { WeaponTip = new(0, -.2f, .56f) };

    private static void Horns(Sculptor s)
    {
        s.On("head").Ink(0xB5764A, DarkLeather).At(0, .44f, -.03f).Turn(-14, 0, 0).Ring(.325f, .05f, 16);
        s.Ink(Iron).At(0, .49f, .28f).Turn(20, 0, 45).Box(.12f, .12f, .07f, .015f);
        // Each horn is two pieces. The first ends near (.48, .53), inside the thick part of the
        // second, which hides the joint.
        s.Both(horn => horn.Ink(0xFFF6E0, 0x9C8468)
            .At(.3f, .45f, -.04f).Turn(0, 0, -66).Lathe(8, (.105f, 0), (.085f, .13f), (0, .2f))
            .At(.44f, .52f, -.04f).Turn(0, 0, -10).Lathe(8, (0, -.09f), (.08f, 0), (.045f, .16f), (0, .3f)));
    }

    private static void Axe(Sculptor s)
    {
        s.On("handR").Ink(Wood, DarkWood).At(0, 0, .2f).Turn(90, 0, 0).Lathe(8, (0, -.42f), (.042f, -.41f), (.038f, .5f), (0, .53f));
        // The bend turns a box into a blade by height. At its outer end, y = -.37, the thickness
        // falls to .14 and the width grows to 1.59 times; at the inner end, y = -.03, they are 1
        // and .77. Width is scaled around .56 so that the head stays centred on the shaft.
        s.Ink(Steel, IronShade).Carved(edge => edge.Bent(
            head => head.At(0, -.2f, .56f).Box(.08f, .34f, .28f, .01f),
            at => at with
            {
                X = at.X * Math.Clamp(1.25f + at.Y * 3, .1f, 1),
                Z = .56f + (at.Z - .56f) * Math.Clamp(.7f - at.Y * 2.4f, .6f, 1.6f),
            }));
    }
}
