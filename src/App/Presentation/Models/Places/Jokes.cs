/*
 * Sculpts three comic scenes and gathers them with two from Stories into All, the one member that
 * other classes can reach. Each scene is a list of steps that run in order on one Sculptor, where
 * a place set by At holds until the next one. Tubes and triangles carry their own coordinates, so
 * the place is set back to the origin before them wherever an earlier step has moved it.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The jokes, of which each match shows one. Upright ones stand on a cell beside the way; the others lie on a lawn.</summary>
public static class Jokes
{
    /// <summary>A skeleton with sunglasses on a beach towel, under a parasol.</summary>
    private static readonly Model Sunbather = new("Sunbather", s =>
    {
        // Stripes are .33 deep but .32 apart, so they overlap by .01 and no ground shows between
        // them.
        for (var stripe = 0; stripe < 6; stripe++)
            s.Ink(stripe % 2 == 0 ? 0x4DB4E8u : Cream).At(0, .05f, .78f - stripe * .32f).Box(1.16f, .07f, .33f, .02f);
        s.Placed(0, .34f, .62f, .82f, skull =>
        {
            GraveModels.Skull(skull);
            // Drawn in the same callback as the skull, so the sunglasses share its place and size.
            skull.Painted(shades => shades.Ink(Eye, Eye).Both(glass => glass.At(.17f, .07f, -.37f).Box(.26f, .2f, .08f, .05f))
                .At(0, .12f, -.37f).Box(.2f, .05f, .06f, .01f));
        });
        s.Ink(Bone, BoneShade).Both(half =>
        {
            // The arm goes out to the elbow and back to z = .86, past the skull at .62, so the
            // hands lie behind the head.
            half.Tube(6, (.1f, .2f, .28f, .05f), (.5f, .24f, .3f, .05f), (.56f, .26f, .72f, .045f), (.24f, .22f, .86f, .04f));
            half.Tube(6, (.14f, .18f, -.34f, .06f), (.2f, .3f, -.6f, .055f), (.17f, .16f, -.95f, .05f)).At(.17f, .2f, -1).Ball(.1f, 7, 5);
            // The foot above has moved the place, so it is set back for the ribs. They start at x
            // = 0, where both halves meet.
            foreach (var z in new[] { .22f, .08f, -.06f })
                half.At(0, 0, 0).Tube(5, (0, .24f, z, .035f), (.2f, .26f, z, .035f), (.24f, .12f, z - .02f, .03f));
        }).At(0, .18f, -.02f).Turn(90, 0, 0).Lathe(7, (.05f, -.32f), (.05f, .3f))
            .Ink(Red, DeepRed).At(0, .2f, -.34f).Box(.42f, .2f, .24f, .08f);
        // The lean of 12 degrees brings the top from x = .84 to about .65, under the parasol's tip
        // at .66.
        s.Ink(WoodShade, DarkWood).At(.84f, 0, .5f).Turn(0, 0, 12).Lathe(6, (.035f, 0), (.03f, .9f));
        s.At(0, 0, 0);
        // Rim(8) is a full turn and meets Rim(0), which closes the parasol. An odd count would put
        // two panels of one colour side by side.
        for (var i = 0; i < 8; i++)
            s.Ink(i % 2 == 0 ? 0xFF7468u : Cream, i % 2 == 0 ? 0xC84458u : 0xD8B888u)
                .Triangle(Rim(i), Rim(i + 1), new(.66f, 1.04f, .5f), .5f, .5f);
        s.Ink(0xFFA23C, 0xC8602A).At(-.82f, .1f, -.2f).Lathe(9, (.1f, -.1f), (.13f, .16f), (0, .14f))
            .Ink(White).At(-.8f, .26f, -.2f).Turn(0, 0, -20).Lathe(4, (.02f, 0), (.02f, .2f));

        // The sine also tilts the rim, to match the pole: it is .86 high at x = 1.28 and .66 at x
        // = .04.
        static Vector3 Rim(int i)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 8);
            return new(.66f + sine * .62f, .76f + sine * .1f, .5f + cosine * .62f);
        }
    });

    /// <summary>A sheep with a horned helmet.</summary>
    private static readonly Model Knight = new("SheepInArmour", s =>
    {
        s.Ink(0x4A3F63, 0x4A3F63).Both(leg => leg.At(.24f, .3f, .36f).Limb(.08f, .08f, .25f).At(.24f, .3f, -.14f).Limb(.08f, .08f, .25f));
        foreach (var at in Strew.Disc(10, .5f))
            s.Ink(0xFFFBF0, 0xCFC6DC).At(at.X, .5f + .08f * at.Luck, at.Z * 1.2f + .18f).Ball(.29f, 10, 7);
        s.Ink(0x6A5C84, 0x4A3F63).At(0, .6f, -.66f).Turn(24, 0, 0).Size(.9f, .8f, 1.25f).Ball(.27f, 12, 8)
            .Both(ear => ear.At(.24f, .64f, -.5f).Turn(0, 0, -100).Spike(.1f, .3f))
            .Painted(face => face.Both(eye => eye.Ink(White, White).At(.13f, .78f, -.74f).Ball(.085f, 9, 6)
                .Ink(Eye, Eye).At(.13f, .84f, -.79f).Ball(.045f, 7, 5)));
        // The gold ring keeps the helmet's place, turn and radius, so it sits on its edge.
        s.Ink(Steel, SteelShade).At(0, .76f, -.4f).Turn(26, 0, 0).Ball(.31f, 16, 8, .5f).Ink(Gold, GoldShade).Ring(.31f, .04f, 16)
            .At(0, 0, 0).Both(horn => horn.Ink(Bone, BoneShade)
                .Tube(7, (.27f, .84f, -.38f, .08f), (.52f, .86f, -.4f, .07f), (.6f, 1.04f, -.44f, .015f)));
    });

    /// <summary>A snowman with a straw hat, melting in the summer sun.</summary>
    private static readonly Model Snowman = new("Snowman", s =>
    {
        s.Painted(puddle => puddle.Ink(0x9CD8EC, 0x9CD8EC).Bent(pool => pool.Lathe(24, (.86f, .015f), (0, .02f)), at
            => Strew.Ragged(at, 2)));
        // The body reaches about .1 below the ground, as if it had sunk into its puddle.
        s.Ink(0xFFFFFF, 0xB8CCE8).At(0, .24f, .1f).Size(1, .8f, 1).Ball(.42f, 14, 9).At(.02f, .62f, .08f).Ball(.27f, 13, 8);
        s.Ink(0xFF8A3C, 0xD8602A).At(.02f, .62f, -.16f).Turn(-90, 0, 0).Spike(.05f, .26f, 7);
        s.Painted(coal => coal.Ink(Eye, Eye).Both(eye => eye.At(.1f, .7f, -.14f).Ball(.035f, 6, 4)).At(0, .36f, -.28f).Ball(.04f, 6, 4)
            .At(0, .24f, -.32f).Ball(.04f, 6, 4));
        // The brim at .84 lies below the top of the head at .89, so the head fills the crown. The
        // band is .005 wider than the crown and shows around it.
        s.Ink(0xFFD84A, GoldShade).At(.03f, .84f, .1f).Turn(6, 0, -8).Lathe(16, (.42f, 0), (.4f, .035f), (.22f, .05f), (.19f, .2f),
            (0, .21f))
            .Ink(Red, DeepRed).Lathe(16, (.225f, .04f), (.215f, .1f));
        // Written out twice instead of mirrored, because one arm is raised and the other droops.
        s.Ink(Wood, DarkWood).At(0, 0, 0).Tube(5, (.36f, .4f, .05f, .035f), (.62f, .56f, 0, .03f), (.8f, .5f, -.05f, .02f))
            .Tube(5, (-.36f, .4f, .05f, .035f), (-.6f, .34f, 0, .03f), (-.72f, .2f, -.08f, .02f));
    });

    /// <summary>
    /// Has to stay below the three models: static fields are set in the order of the text, and
    /// above them it would collect nulls.
    /// </summary>
    public static readonly Model[] All = [Stories.Kite, Stories.Hat, Sunbather, Knight, Snowman];
}
