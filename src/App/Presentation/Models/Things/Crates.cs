/*
 * Builds crate shapes in code: each crate's delegate first calls Box for the shared body in its
 * own plank and post colours, then adds the marks that tell it apart. Positions are in the crate's
 * own space, with the floor near y 0, the top of the lid slats at y 1.13 and the front towards
 * negative z. The marks use these numbers directly, so a change to the size of Box means moving
 * them too. Planks doesn't use Box and lies flat on the ground.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Breakable crates, with their content painted on the lid and the front.</summary>
public static class Crates
{
    /// <summary>
    /// Must stay above Plain: static initialisers run from top to bottom, and Plain copies this
    /// reference, so it would hold null if the order were swapped.
    /// </summary>
    public static readonly Model Basic = new("Crate", s =>
    {
        Box(s, 0xD69A58, WoodShade);
        Brace(s, 0xA86C3C);
        s.Painted(sign => sign.Ink(0x7A4A2C, 0x7A4A2C).At(0, 1.13f, 0).Turn(0, 45, 0).Box(.34f, .03f, .34f, .01f)
            .Ink(0xD69A58, 0xD69A58).At(0, 1.14f, 0).Turn(0, 45, 0).Box(.19f, .03f, .19f, .01f));
    }) { StandsOut = true };

    /// <summary>The ordinary crates. The place of a crate decides which model it gets; pictures show `Basic`.</summary>
    public static readonly Model[] Plain =
    [
        Basic,
        new("Crate", s =>
        {
            Box(s, 0xE0B070, 0x9A6238);
            // A cord crosses the lid and runs down the sides.
            s.Ink(0xF0DCB0, 0xB89460).At(0, 1.15f, 0).Box(.1f, .07f, 1.2f, .03f).Box(1.2f, .07f, .1f, .03f)
                .At(0, .6f, -.63f).Box(.1f, 1.1f, .06f, .02f).At(.63f, .6f, 0).Box(.06f, 1.1f, .1f, .02f).At(-.63f, .6f, 0)
                .Box(.06f, 1.1f, .1f, .02f)
                .At(0, 1.2f, 0).Ball(.12f, 9, 6).At(.14f, 1.19f, -.1f).Turn(0, 40, 0).Box(.22f, .05f, .07f, .02f);
        }) { StandsOut = true },
        new("Crate", s =>
        {
            Box(s, 0xB87E50, 0x74482E);
            s.Ink(0xE0B070).At(.1f, .5f, -.55f).Turn(0, 0, -12).Box(.78f, .24f, .08f, .02f)
                .At(-.3f, 1.15f, .05f).Turn(0, 9, 0).Box(.25f, .05f, .9f, .02f);
            // The two nails follow the slanting board on the front. It is centred on (.1, .5) and
            // turned by -12 degrees, so .28 to either side its middle lies about .06 higher or
            // lower: .56 on the left and .45 on the right.
            s.Painted(mark => mark.Ink(Cream, Cream).At(.14f, 1.14f, 0).Size(1, .3f, 1).Ring(.17f, .035f, 16)
                .Ink(Iron, IronShade).At(-.18f, .56f, -.6f).Ball(.035f, 6, 4).At(.38f, .45f, -.6f).Ball(.035f, 6, 4));
        }) { StandsOut = true },
    ];

    public static readonly Model Health = new("HealthCrate", s =>
    {
        Box(s, 0xE9DCC0, 0xB08F62);
        // The cross is .06 thick around y 1.16, so it rests on the slats at 1.13. The next line
        // repeats it upright on the front in the same glow.
        s.Glow(0x61DC4A, .35f).At(0, 1.16f, 0).Box(.56f, .06f, .2f, .02f).Box(.2f, .06f, .56f, .02f);
        s.At(0, .58f, -.6f).Box(.56f, .2f, .06f, .02f).Box(.2f, .56f, .06f, .02f);
    }) { StandsOut = true };

    public static readonly Model Powder = new("PowderCrate", s =>
    {
        Box(s, 0xC4503C, 0x7F1F33);
        Bomb(s.At(0, 1.2f, 0));
    }) { StandsOut = true };

    /// <summary>The debris of any crate.</summary>
    public static readonly Model Planks = new("Planks", s =>
    {
        // Steeper planks are lifted more, so that their low end stays out of the ground: a lean of
        // 14 degrees gives .07 + .112 = .182, while that end drops by only about .09.
        foreach (var (x, z, turn, lean) in new[]
            { (-.36f, .1f, 24f, 4f), (.1f, -.34f, -62f, -3f), (.42f, .26f, 78f, 8f), (-.1f, .5f, -14f, 2f), (.1f, .02f, 40f, 14f) })
            s.Ink(Wood, WoodShade).At(x, .07f + MathF.Abs(lean) * .008f, z).Turn(0, turn, lean).Box(.78f, .07f, .22f, .02f);
        s.Ink(WoodShade, DarkWood).At(-.44f, .1f, -.36f).Turn(0, 50, 78).Box(.18f, .62f, .18f, .03f)
            .At(.5f, .1f, -.2f).Turn(80, 20, 0).Box(.18f, .5f, .18f, .03f);
    }) { CastsShadow = false };

    /// <summary>Planks between posts, a brace across the sides that the camera sees, and iron on the corners of the lid.</summary>
    private static void Box(Sculptor s, uint plank, uint post)
    {
        s.Ink(plank, post).At(0, .58f, 0).Box(1.06f, 1.06f, 1.06f, .03f);
        // Slats .27 wide at steps of .3 leave gaps of .03, through which the body below shows.
        foreach (var x in new[] { -.3f, 0, .3f })
            s.Ink(plank).At(x, 1.105f, 0).Box(.27f, .05f, .92f, .02f);
        s.Ink(post);
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (1, 1), (-1, 1) })
            s.At(x * .52f, .58f, z * .52f).Box(.2f, 1.18f, .2f, .04f);
        foreach (var height in new[] { .1f, 1.07f })
        {
            s.At(0, height, .54f).Box(.96f, .17f, .14f, .03f).At(0, height, -.54f).Box(.96f, .17f, .14f, .03f);
            s.At(.54f, height, 0).Box(.14f, .17f, .96f, .03f).At(-.54f, height, 0).Box(.14f, .17f, .96f, .03f);
        }
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (1, 1), (-1, 1) })
            s.Ink(Iron, IronShade).At(x * .52f, 1.08f, z * .52f).Box(.27f, .26f, .27f, .05f)
                .Painted(nail => nail.Ink(Steel, Steel).At(x * .52f, 1.21f, z * .52f).Ball(.045f, 6, 4));
    }

    /// <summary>
    /// Braces go on the front and the two sides, not on the back. Turned by 45 degrees, a bar of
    /// 1.04 by .15 spans about .84, which just fills the space between the posts, whose inner edges
    /// lie at -.42 and .42.
    /// </summary>
    private static void Brace(Sculptor s, uint wood) => s.Ink(wood)
        .At(0, .58f, -.54f).Turn(0, 0, 45).Box(1.04f, .15f, .08f, .03f).At(.54f, .58f, 0).Turn(45, 0, 0).Box(.08f, .15f, 1.04f, .03f)
        .At(-.54f, .58f, 0).Turn(45, 0, 0).Box(.08f, .15f, 1.04f, .03f);

    /// <summary>
    /// The ball takes the place the caller has set, but the fuse and the flame are placed in the
    /// crate's space. They fit only a ball at y 1.2, whose top is at 1.2 + .26 = 1.46.
    /// </summary>
    private static void Bomb(Sculptor s) => s.Ink(0x4A4560, 0x2A2140).Ball(.26f, 12, 7).Ink(Cream)
        .At(.08f, 1.46f, 0).Turn(0, 0, -20).Lathe(6, (.03f, 0), (.03f, .12f))
        .Glow(Flame).At(.13f, 1.62f, 0).Ball(.06f, 7, 5);
}
