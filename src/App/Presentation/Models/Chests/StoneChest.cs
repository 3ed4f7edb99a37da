/*
 * Builds a stone chest from two separate sculpts, body and lid, which are handed to a ChestModel
 * as callbacks. SculptBody sets two rows of blocks around a dark core with Course, then adds the
 * rune, the moss and two calls to Toadstool. SculptLid works in its own space, where y = 0 is the
 * underside of the slab. The sculptor keeps its ink from shape to shape, so the order of the Ink
 * calls decides the colours.
 */
using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.ChestParts;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Piled stones under a mossy slab, with a glowing rune, toadstools and a small cairn on top.</summary>
public static class StoneChest
{
    private const uint MossLight = 0x9ED45E, MossShade = 0x5E9D3E;
    private const float LidHeight = .3f;

    public static readonly ChestModel Model = new(ChestType.Custom_2, SculptBody, SculptLid);

    private static void SculptBody(Sculptor s)
    {
        s.Ink(0x4E5064, 0x4E5064).At(0, H / 2, 0).Box(W - .14f, H - .04f, D - .14f);
        // Both rows add up to 1.54, so their ends are flush, while the joints fall at -.31 and .29
        // below and at -.37 and .35 above. Keep the sums equal when a width changes.
        Course(s, .2f, [.46f, .6f, .48f]);
        Course(s, .6f, [.4f, .72f, .42f]);
        s.Hollow(H, 0x2A2438)
            .Painted(rune => rune.Glow(Spirit).At(0, .58f, Front - .015f).Turn(90, 0, 0).Size(1, .5f, 1).Ring(.12f, .026f)
                .At(0, .58f, Front - .015f).Size(1, 1, .4f).Ball(.045f, 8, 5)
                .Both(dash => dash.At(.24f, .58f, Front - .015f).Box(.09f, .045f, .03f, .015f)))
            .Ink(MossLight, MossShade).At(-.62f, .04f, Front).Size(1.5f, .8f, 1).Ball(.15f, from: .4f)
            .At(.7f, .04f, Front + .1f).Size(1.2f, .7f, 1.4f).Ball(.16f, from: .4f);
        Toadstool(s, new(.56f, 0, Front - .14f), 1);
        Toadstool(s, new(.37f, 0, Front - .16f), .65f);
    }

    private static void Course(Sculptor s, float y, float[] widths)
    {
        var left = -widths.Sum() / 2;
        foreach (var (index, width) in widths.Index())
        {
            s.Ink(index == 1 ? 0xC3C6D2 : Rock, RockShade);
            // Front and back blocks are each D / 2 deep and meet at z = 0. The .02 taken off the
            // width leaves a joint that shows the dark core.
            foreach (var z in (float[])[-1, 1])
                s.At(left + width / 2, y, z * D / 4).Box(width - .02f, .39f, D / 2, .07f);
            left += width;
        }
    }

    /// <summary>
    /// Stands on y = 0, since just X and Z of `at` are read.
    /// </summary>
    private static void Toadstool(Sculptor s, Vector3 at, float size) => s
        .Ink(Cream, BoneShade).At(at.X, .1f * size, at.Z).Size(size).Box(.09f, .2f, .09f, .04f)
        .Ink(0xFF7A6A, Red).At(at.X, .18f * size, at.Z).Size(size, size * .8f, size).Ball(.14f, from: .45f);

    private static void SculptLid(Sculptor s)
    {
        s.Ink(0xC9CCD8, 0x8C8FA2).At(0, LidHeight / 2, 0).Box(W + .16f, LidHeight, D + .14f, .08f, .92f).Ink(MossLight, MossShade);
        (float, float, float)[] cushions = [(-.42f, -.24f, .4f), (-.05f, -.36f, .26f), (-.4f, .22f, .36f), (.56f, .3f, .24f)];
        foreach (var (x, z, radius) in cushions)
            s.At(x, LidHeight - .02f, z).Size(1, .3f, 1).Ball(radius, 12, 6);
        foreach (var (x, length) in ((float, float)[])[(-.63f, .07f), (-.45f, .14f), (-.26f, .05f), (-.06f, .02f)])
            s.At(x, LidHeight - .07f, Front - .03f).Size(1, 1, .7f).Limb(.13f, .1f, length);
        // Each stone is flattened and sunk into the one below: the first reaches .2 above the
        // slab, and the second starts at about .16.
        s.Ink(0xD5D8E2, RockShade).At(.26f, LidHeight + .08f, -.05f).Size(1, .48f, .9f).Ball(.25f, 9, 6)
            .At(.29f, LidHeight + .25f, -.05f).Size(1, .55f, .9f).Ball(.17f, 9, 6)
            .At(.26f, LidHeight + .39f, -.05f).Size(1, .75f, 1).Ball(.1f, 9, 6);
    }
}
