/*
 * Builds the landmarks of the woods together with some for graves and halls, as static values in
 * the same pattern: a callback sculpts the still model, and Life adds smoke, fire or a turning
 * part. Much of the shaping is borrowed: House for the buildings, and toadstools, vines, logs and
 * skulls from the model classes, placed at another scale. Giants serves both mushroom groups with
 * another cap colour. MillBlade is a separate model because Turning has to spin it while the
 * sawmill stands still.
 */
using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

internal static partial class Landmarks
{
    /// <summary>
    /// The flat disc is turned by 90 degrees so that its axis is the z axis about which Turning
    /// spins it. The teeth point outwards from radius .62 with a slant of 28 degrees and reach past
    /// the rim at .7.
    /// </summary>
    private static readonly Model MillBlade = new("MillBlade", s =>
    {
        s.Ink(Steel, SteelShade).Turn(90, 0, 0).Lathe(16, (0, -.04f), (.7f, 0), (0, .04f)).Ink(Red, DeepRed).Ball(.16f);
        foreach (var at in Strew.Ring(10, .62f))
            s.Ink(Steel, Steel).At(at.X, at.Z, 0).Turn(0, 0, 28 - at.Turn).Size(1, 1, .25f).Lathe(4, (.17f, 0), (0, .34f));
    }) { HasSpot = false };

    public static readonly Landmark
        GreatToadstool = Of("GreatToadstool", s => Giants(s, WoodsModels.Cap)),
        GreatGlowcap = Of("GreatGlowcap", s => Giants(s, WoodsModels.Shine)),
        GreatOak = Of("GreatOak", s =>
        {
            s.Placed(0, 0, .2f, 1.3f, WoodsModels.Tree);
            // Door and window are set on the front of the tree at fixed places, outside its scaled
            // block. They have to be moved by hand if the tree's scale of 1.3 changes.
            s.Ink(0xE8505B, DeepRed).At(0, .5f, -.85f).Box(.62f, 1, .3f, .2f).Glow(0xFFE08A).At(.1f, 1.5f, -.62f).Ball(.2f);
        }),
        GreatRoots = Of("GreatRoots", s => s.Ink(WoodsModels.Bark, WoodsModels.BarkShade)
            .Tube(9, (-1.6f, -.4f, -1.2f, .7f), (-.9f, 1.7f, -.4f, .62f), (.6f, 2, .5f, .52f), (1.5f, -.4f, 1.2f, .45f))
            .Tube(7, (1.6f, -.3f, -1.3f, .4f), (.8f, .9f, -1, .34f), (-.1f, -.3f, -1.3f, .25f))
            .Tube(7, (-1.5f, -.3f, 1.3f, .42f), (-.9f, 1.1f, .7f, .3f), (-.3f, 2, .1f, .22f))
            .Ink(WoodsModels.MossLight, WoodsModels.MossShade).At(-.3f, 2.45f, 0).Size(1.4f, .35f, 1).Ball(.55f)
            .At(-1.2f, 1.5f, -.7f).Size(.8f, .5f, 1).Ball(.5f).At(1, 1.06f, -1.1f).Size(1, .4f, 1).Ball(.3f)
            .Ink(DarkWood, DarkWood).At(.25f, 1.3f, -.3f).Lathe(5, (.035f, 0), (.035f, .9f)).Placed(.25f, .62f, -.3f, 1.5f, Lantern.Glass)
            .Painted(foam =>
            {
                // These are the five places where roots dip below the water at height 0, close to
                // the ends of the tubes above. The third root has one disc, since its other end
                // stops at a height of 2. Moving a root means moving its foam.
                foreach (var (x, z, radius) in new[]
                    { (-1.45f, -1.05f, .98f), (1.42f, 1.12f, .68f), (1.5f, -1.27f, .58f), (0, -1.25f, .42f), (-1.42f, 1.2f, .6f) })
                    foam.Ink(0xDDF4FA, 0xDDF4FA).At(x, 0, z).Lathe(16, (radius, .01f), (0, .02f));
            })) with { Floats = true },
        GreatThorn = Of("GreatThorn", s =>
        {
            s.Ink(0x3F7A5C, 0x1C4440).Size(1, .5f, 1).Ball(1.6f, 10, 5, .5f);
            // The points of the vine are given before scaling, so its top at 1.6 comes out at 3.2.
            // The second vine is scaled by 1.6 and stays lower.
            s.Placed(0, 0, 0, 2, vine =>
                WoodsModels.Vine(vine, (-.6f, 0, -.3f), (-.5f, 1, -.2f), (.2f, 1.6f, 0), (.7f, 1.1f, 0), (.35f, .8f, -.1f)));
            s.Placed(0, 0, 0, 1.6f, vine => WoodsModels.Vine(vine, (.8f, 0, -.6f), (.3f, .6f, -.7f), (-.5f, .7f, .4f), (-1, 0, .5f)));
        }),
        Sawmill = Of("Sawmill", s => s.Placed(0, 0, .5f, 1, house => House(house, Wood, 0x7CB060, 0x568C54))
            .Ink(WoodShade, DarkWood).At(0, .2f, -1.5f).Box(3.6f, .4f, .8f, .05f)
            .Placed(-1.05f, .72f, -1.5f, 1, log => WoodsModels.Lying(log, .36f, .9f)))
            with { Life = place => Turning(place, MillBlade, new Vector3(.6f, .7f, -1.55f), 300, lean: 20) },
        Woodpile = Of("Woodpile", s =>
        {
            for (var layer = 0; layer < 3; layer++)
            {
                // The layers hold 4, 3 and 2 logs. Half a step per layer puts a log over the gap
                // between two below: layer 0 runs from -1.5 to 1.5 steps, and layer 1 from -1 to
                // 1. The divisor must stay a float, as 1 / 2 in whole numbers would be 0. A step
                // of .86 is twice the radius, so neighbours touch, and .73 per layer lets the rows
                // nest.
                for (var i = 0; i < 4 - layer; i++)
                    s.Ink(WoodsModels.Bark, WoodsModels.Bark)
                        .At((i - 1.5f + layer / 2f) * .86f, .42f + layer * .73f, i % 2 * .15f).Turn(90, 0, 0)
                        .Lathe(9, (.43f, -1.4f), (.43f, 1.4f)).Ink(WoodsModels.Heartwood, Wood).Lathe(9, (0, -1.42f), (.43f, -1.4f));
            }
        }),
        PowderHouse = Of("PowderHouse", s => s.Placed(0, 0, 0, 1, house => House(house, 0xB0A8B0, 0xC4503C, 0x8A2B36, Socket))
            .Ink(Gold, Gold).At(0, 2.2f, -1.34f).Turn(0, 0, 45).Box(.72f, .72f, .08f, .04f)
            .Ink(Eye, Eye).At(0, 2.3f, -1.39f).Box(.12f, .38f, .04f, .02f).At(0, 1.98f, -1.39f).Ball(.07f, 6, 4)),
        Crypt = Of("Crypt", s => s.Placed(0, 0, 0, 1, house => House(house, GraveModels.Slate, 0x8F72B5, 0x66508E, Spirit))
            .Placed(0, 3.5f, -1.1f, 1.2f, GraveModels.Skull)),
        DeadTree = Of("GreatDeadTree", s => s.Placed(0, 0, 0, 1.25f, GraveModels.Branches)),
        HallPillar = new(new Model("HallPillar", HallModels.Pillar) { IsLarge = true, StandsOut = true })
        {
            // The flames are placed relative to HallModels.Hearth, so they follow the pillar if
            // that height changes.
            Life = place => place.AddSwarm(Swarms.TorchFire with { EmitterRadius = .35f, Rate = 10 }, HallModels.Hearth + .3f, plays: true),
        },
        Throne = Of("Throne", s => s.Ink(HallModels.Stone, HallModels.StoneShade).Carved(stone => stone
                .At(0, .5f, 0).Box(2.6f, 1, 2.4f, .15f).At(0, 1.8f, 1.1f).Box(2.8f, 3.4f, .7f, .2f, .75f)
                .Both(arm => arm.At(1.45f, .85f, 0).Box(.7f, 1.7f, 2.4f, .18f)))
            .Ink(Red, DeepRed).At(0, 1.05f, -.15f).Box(2, .3f, 1.9f, .14f)
            .At(0, 2.1f, .74f).Turn(3, 0, 0).Box(1.5f, 2, .2f, .1f, .8f)
            .Ink(Gold, GoldShade).At(0, 2.3f, .62f).Turn(0, 0, 45).Box(.55f, .55f, .1f, .04f)
            .Ink(WoodsModels.MossLight, WoodsModels.MossShade).At(-.3f, 3.5f, 1.1f).Size(1.6f, .5f, .9f).Ball(.5f, 9, 5)
            .Both(arm => arm.Placed(1.45f, 2, -.8f, 1, GraveModels.Skull)
                .Ink(Bone, BoneShade).Tube(6, (1, 2.7f, 1.1f, .26f), (1.65f, 3, 1, .2f), (1.7f, 3.9f, .9f, .03f)))),
        Cauldron = Of("Cauldron", s =>
        {
            s.Ink(0x6A6480, Socket).At(0, 1.2f, 0).Ball(1.3f, 14, 8, 0, .7f).At(0, 1.95f, 0).Ring(1.08f, .15f);
            // The glowing brew sets no position and so lies at 1.95, where the rim was just drawn.
            // Drawing anything else in between would move it. The smoke in Life starts at 2, right
            // above it.
            s.Glow(0x9CE85C, .6f).Lathe(14, (1, 0), (0, .02f)).Ink(Wood, WoodShade)
                .At(.4f, 1.9f, .2f).Turn(0, 0, -25).Lathe(6, (.1f, 0), (.09f, 1.5f));
            // The flames stand on the ground around the pot, and Luck adds up to .3 to their
            // height, so they are uneven.
            foreach (var at in Strew.Ring(7, 1.15f))
                s.Glow(at.Index % 2 == 0 ? 0xFF7A2Eu : Flame).At(at.X, 0, at.Z).Spike(.28f, .6f + .3f * at.Luck, 5);
        }) with { Life = place => Smoke(place, -.2f, 2, 0) };

    /// <summary>
    /// The group is one large, one middling and one small toadstool in the same cap colour. The
    /// larger the scale, the more sides are asked for, or the edges of the big caps would show. The
    /// small one makes do with the default.
    /// </summary>
    private static void Giants(Sculptor s, uint cap) => s
        .Placed(-.3f, 0, .4f, 3.1f, big => WoodsModels.Toadstool(big, cap, sides: 48))
        .Placed(1.15f, 0, -1, 1.5f, middle => WoodsModels.Toadstool(middle, cap, sides: 32))
        .Placed(-1.1f, 0, -1.3f, .9f, small => WoodsModels.Toadstool(small, cap));
}
