/*
 * Builds the boat, plants, stones and planks of the water's edge as static models. A model gets a
 * function that draws with a Sculptor: Ink sets colours, At, Turn and Size set the placement, and
 * the shape calls that follow use what was set last, so the order within a chain matters. Shapes
 * that lie flat on the water go through Inlay.Of and are laid on numbered levels. Boulders and
 * Leaf are shared by several models: Boulders places its own stones, while Leaf draws wherever its
 * caller has put the Sculptor.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The models at the water's edge.</summary>
public static class Shore
{
    /// <summary>The heroes' boat: bow away from the camera, sail down.</summary>
    public static readonly Model Boat = new("Boat", s =>
    {
        // Hull, floor and rim share the stretch of 2.3 along z. Change it in all three, or the
        // floor and the rim no longer follow the hull.
        s.Ink(0xB9713F, 0x6B3F2C).At(0, .5f, 0).Size(1, .62f, 2.3f).Ball(1, 20, 8, 0, .5f);
        s.Ink(0x7A4A2C, 0x5A3621).At(0, .42f, 0).Size(1, .1f, 2.3f).Ball(.97f, 20, 6);
        s.Ink(0xE9C48C, 0xB9713F).At(0, .52f, 0).Size(1, 1, 2.3f).Ring(.97f, .07f, 20);
        foreach (var z in new[] { -.95f, .75f })
            s.Ink(Wood, WoodShade).At(0, .56f, z).Box(1.7f, .1f, .4f, .03f);
        s.Ink(0x9A6238, DarkWood).At(0, .3f, .2f).Lathe(8, (.1f, 0), (.07f, 2.4f), (0, 2.45f));
        s.Ink(Blue, Navy).At(0, 1.9f, .1f).Turn(0, 0, 90).Lathe(9, (0, -1.05f), (.14f, -.9f), (.2f, 0), (.14f, .9f), (0, 1.05f));
        s.Ink(Cream).At(-.45f, 1.9f, .1f).Turn(0, 0, 90).Ring(.2f, .035f, 9).At(.45f, 1.9f, .1f).Turn(0, 0, 90).Ring(.2f, .035f, 9);
        s.Both(oar => oar.Ink(0xE9C48C, Wood).At(1.05f, .5f, -.5f).Turn(0, 28, -16).Box(1.5f, .07f, .09f, .02f)
            .At(1.75f, .26f, -.87f).Turn(0, 28, -16).Box(.55f, .05f, .26f, .02f));
        // The pennant has no thickness, so the same triangle is added twice with its last two
        // corners swapped. That gives it a face on both sides.
        s.Ink(Red, DeepRed).At(0, 0, 0).Triangle(new(0, 2.72f, .2f), new(0, 2.42f, .2f), new(.62f, 2.56f, .2f))
            .Triangle(new(0, 2.72f, .2f), new(.62f, 2.56f, .2f), new(0, 2.42f, .2f));
    }) { IsLarge = true };

    public static readonly Model Reeds = new("Reeds", s =>
    {
        for (var i = 0; i < 7; i++)
        {
            // 2.4 radians is about 137.5 degrees, the golden angle, so successive stalks never
            // line up while they move out from .08 to .29.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var away = .08f + i * .035f;
            // The tilt uses the same sine and cosine as the position, so a stalk leans 9 degrees
            // away from the middle. Heights cycle through .62, .74 and .86.
            s.Ink(0x7CBF4E, 0x3F8F45).At(sine * away, 0, cosine * away).Turn(cosine * 9, 0, -sine * 9)
                .Lathe(4, (.035f, 0), (.03f, .45f), (0, .62f + i % 3 * .12f));
            // Stalks 0, 3 and 6 get a brown head. It has its own At without a Turn, so it stands
            // upright, at 1.8 times the stalk's distance from the middle.
            if (i % 3 == 0)
                s.Ink(0x8E582E, DarkWood)
                    .At(sine * away * 1.8f, .6f, cosine * away * 1.8f).Lathe(6, (0, 0), (.055f, .04f), (.055f, .2f), (0, .24f));
        }
    }) { Sway = .12f, CastsShadow = false };

    public static readonly Model Lily = new("Lily", s =>
    {
        s.Ink(0x6CC25A, 0x4F9B58);
        // The Lathe points are pairs of radius and height, from the rim inwards. The middle is .01
        // lower than the ring at nine tenths of the radius, which makes a shallow dish.
        foreach (var (x, z, radius) in new[] { (0f, 0f, .34f), (.56f, .22f, .24f), (.2f, -.5f, .2f) })
            s.At(x, .02f, z).Lathe(10, (radius, 0), (radius * .9f, .035f), (0, .025f));
        s.Ink(0xFFC4DC, 0xF58CB8);
        for (var i = 0; i < 6; i++)
            s.At(0, .05f, 0).Turn(0, i * 60, 48).Size(1, 1, .6f).Spike(.07f, .2f, 5);
        s.Ink(0xFFD84A).At(0, .1f, 0).Ball(.05f, 6, 4);
    }) { CastsShadow = false };

    public static readonly Model Pad = Inlay.Of("Pad", s =>
    {
        Leaf(s.At(-.2f, 0, .1f), .48f);
        Leaf(s.At(.44f, 0, -.3f).Turn(0, 140, 0), .22f);
    });

    /// <summary>The shadows of three fish.</summary>
    public static readonly Model Shoal = Inlay.Of("Shoal", s =>
    {
        // The fish shrink by .18 with each index: 1, .82, .64. Both inks are the same, so that a
        // shadow shows no shading, and body and tail can share level 0.
        foreach (var at in Strew.Disc(3, .42f))
            s.Ink(0x2C78A0, 0x2C78A0).At(at.X, 0, at.Z).Turn(0, at.Luck * 40, 0).Size(1 - at.Index * .18f, 1, 1 - at.Index * .18f)
                .Lay(0, new(0, -.2f), new(-.1f, .08f), new(-.07f, .24f), new(0, .32f), new(.07f, .24f), new(.1f, .08f))
                .Lay(0, new(0, -.14f), new(-.11f, -.34f), new(.11f, -.34f));
    });

    /// <summary>An open water lily that shines at dusk.</summary>
    public static readonly Model Lotus = new("Lotus", s =>
    {
        Leaf(s, .62f);
        // The inner petals have their Index replaced by -1, because both rings number their own
        // points and the loop must tell them apart. Inner petals are paler and tilt 30 degrees,
        // outer ones 62, so the flower opens outwards.
        foreach (var at in Strew.Ring(7, .08f).Concat(Strew.Ring(4, .04f, start: 25).Select(inner => inner with { Index = -1 })))
            s.Glow(at.Index < 0 ? 0xF0DCD8u : 0xE090B8u, .45f).At(at.X, .06f, at.Z).Turn(at.Index < 0 ? 30 : 62, at.Turn, 0)
                .Size(1, 1, .4f).Lathe(4, (0, 0), (.15f, .24f), (0, .48f));
        s.Glow(0xFFD84A).At(0, .2f, 0).Ball(.1f, 6, 4, .5f);
    }) { CastsShadow = false, HasOutline = false };

    public static readonly Model Skerry = new("Skerry", s => s
        .Painted(foam => foam.Ink(0xDDF4FA, 0xDDF4FA).Lathe(10, (.6f, .01f), (0, .02f)))
        .Ink(Rock, RockShade).Carved(stone => stone.Size(1, .8f, .9f).Ball(.46f, 7, 5, .4f).At(.48f, 0, -.2f).Ball(.22f, 6, 4, .4f)))
    {
        CastsShadow = false,
    };

    /// <summary>Stones and a root that stand just in the water, where a shore bends.</summary>
    public static readonly Model[] Banks =
    [
        new("BankStones", s => Boulders(s, (0, 0, .42f), (-.46f, -.2f, .25f), (.3f, -.4f, .19f))) { CastsShadow = false },
        new("BankStones", s => Boulders(s, (0, 0, .5f), (.52f, -.22f, .3f), (-.42f, -.36f, .24f))) { CastsShadow = false },
        new("BankRushes", s =>
        {
            // The larger stone comes first because Boulders puts its moss on the first one.
            Boulders(s, (.28f, .1f, .36f), (-.2f, -.42f, .2f));
            foreach (var at in Strew.Disc(9, .42f))
            {
                // The clump is moved by -.3 and .1 to stand beside the large stone, but the lean
                // uses the unmoved offsets, so the stems fan out from the clump's own middle. An
                // offset of .42 leans about 10 degrees.
                s.Ink(0x8CCF56, 0x3F8F45).At(at.X - .3f, 0, at.Z + .1f).Turn(at.Z * 24, 0, at.X * -24)
                    .Lathe(4, (.045f, 0), (.035f, .4f), (0, .6f + .3f * at.Luck));
                // No new At here: the head keeps the placement and lean of the stem just drawn,
                // and so sits on it.
                if (at.Index % 4 == 0)
                    s.Ink(0x8E582E, DarkWood).Lathe(6, (0, .5f), (.06f, .54f), (.06f, .74f), (0, .78f));
            }
        }) { CastsShadow = false, Sway = .06f },
        new("BankRoot", s => s.Ink(0xA87850, 0x6B4434).Tube(6, (-.85f, -.05f, .2f, .16f), (-.2f, .26f, .02f, .19f),
            (.4f, .14f, -.12f, .14f), (.86f, .36f, -.3f, .04f))
            .Tube(5, (.1f, .2f, 0, .09f), (.3f, .5f, .14f, .03f))
            .Ink(0x84C85C, 0x4C9450).At(-.2f, .38f, .02f).Size(1.3f, .4f, 1).Ball(.2f, 7, 4)) { CastsShadow = false },
    ];

    /// <summary>The rim of a ford, 2 units along x.</summary>
    public static readonly Model Stones = new("FordStones", s => s.Ink(0xD6D2CE, RockShade).Carved(stones =>
    {
        foreach (var at in Strew.Rows(3, 1))
            stones.At(at.X, .04f, .1f).Turn(0, at.Turn, 0).Size(1, .75f, .9f).Ball(.33f + .08f * at.Luck, 7, 4);
    })) { HasSpot = false };

    /// <summary>Fills a cell.</summary>
    public static readonly Model Bulrushes = new("Bulrushes", s =>
    {
        // A flattened mound of radius .98 closes the ground between the stems, so that the cell
        // reads as full.
        s.Ink(0x4F9B58, 0x2C6A4A).Size(1, .4f, 1).Ball(.98f, 8, 4, .5f);
        foreach (var at in Strew.Disc(18, .8f))
        {
            s.Ink(0x9CD85E, 0x3F8F45).At(at.X, 0, at.Z).Turn(10, at.Turn, 0).Lathe(4, (.1f, 0), (.08f, .5f), (0, .8f + .2f * at.Luck));
            // Every third stem carries a head, which reuses the stem's placement and must
            // therefore be drawn before the next At.
            if (at.Index % 3 == 0)
                s.Ink(WoodShade, DarkWood).Lathe(5, (0, .68f), (.09f, .74f), (.09f, .96f), (0, 1.02f));
        }
    }) { Sway = .12f, HasSpot = false };

    /// <summary>The rim of planks over water, 2 units along x.</summary>
    public static readonly Model Kerb = new("Kerb", s => s
        .Ink(0xA86F40, DarkWood).At(0, .08f, 0).Box(2.04f, .2f, .2f, .05f)
        .Ink(Wood, DarkWood).At(-1, .2f, 0).Turn(0, 8, 0).Lathe(8, (.17f, -.2f), (.16f, .28f), (.1f, .34f), (0, .34f))) { HasSpot = false };

    /// <summary>Two units of planks along z, above the water.</summary>
    public static readonly Model Jetty = new("Jetty", s =>
    {
        // Plank centres lie at -.75, -.25, .25 and .75. At .46 deep they leave gaps of .04 and end
        // at .98, so two jetties in a row keep the same gap where they meet. The i % 3 - 1 terms
        // shift and turn the planks by -1, 0, 1, -1 steps to look hand-laid.
        for (var i = 0; i < 4; i++)
            s.Ink(i % 2 == 0 ? 0xC99258u : 0xBA8149u, WoodShade).At((i % 3 - 1) * .03f, .14f, i * .5f - .75f)
                .Turn(0, (i % 3 - 1) * 1.5f, 0).Box(2.5f, .14f, .46f, .04f);
        s.Both(side => side.Ink(Wood, DarkWood).At(1.22f, .1f, .7f).Turn(0, 10, 2)
            .Lathe(8, (.16f, -.2f), (.15f, .5f), (.11f, .56f), (0, .56f)));
    });

    /// <summary>Round stones; the first has moss.</summary>
    private static void Boulders(Sculptor s, params ReadOnlySpan<(float X, float Z, float Radius)> stones)
    {
        // The turn comes from x, so neighbouring stones show different facets while the model
        // stays the same on every run.
        foreach (var (x, z, radius) in stones)
            s.Ink(Rock, RockShade).Carved(stone => stone.At(x, radius * .1f, z).Turn(0, x * 200, 0).Size(1, .84f, .92f)
                .Ball(radius, 7, 5, .35f));
        // Reads the first stone without a check, so a call must pass at least one.
        var (left, far, size) = stones[0];
        // All offsets but the small shift scale with the stone. For size .5 the stone's top is at
        // .05 + .42 = .47 and the moss reaches .37 + .14 = .51, so it just shows above.
        s.Ink(0x94C860, 0x58985A).At(left - .04f, size * .74f, far + .06f).Size(1, .42f, .9f).Ball(size * .66f, 8, 4, .35f);
    }

    /// <summary>A round leaf with a notch, in light and dark sectors.</summary>
    private static void Leaf(Sculptor s, float radius)
    {
        // Six sectors of 54 degrees start at 18, 72, 126, 180, 234 and 288 and end at 342, which
        // leaves a notch of 36 degrees. The start modulo 108 is 18 or 72 by turns, which picks the
        // light or dark green. The extra rim point at 27 degrees keeps the edge round.
        for (var degrees = 18; degrees < 342; degrees += 54)
            s.Ink(degrees % 108 == 18 ? 0x7CCC5Cu : 0x6CBC58u, 0x62B056)
                .Lay(1, default, Inlay.Polar(radius, degrees), Inlay.Polar(radius, degrees + 27), Inlay.Polar(radius, degrees + 54));
    }
}
