/*
 * Builds one cell of fence in three states, all through Stretch, whose wear argument picks the
 * state: 0 is whole, 1 has a broken lower rail and 2 leans most and carries the roses. Posts and
 * bushes take their places and variation from Strew, and the rails are placed by fixed numbers.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>Cells of a low fence, 2 units along x.</summary>
public static class Fence
{
    public static readonly Model Model = new("Fence", s => Stretch(s, 0)) { StandsOut = true };

    /// <summary>One has lost the end of a rail, one is grown over with roses.</summary>
    public static readonly Model[] Worn =
    [
        new("Fence", s => Stretch(s, 1)) { StandsOut = true },
        new("Fence", s =>
        {
            Stretch(s, 2);
            foreach (var at in Strew.Rows(5, 1))
            {
                var (x, y) = (at.X * .95f, .3f + .4f * at.Luck);
                s.Ink(at.Index % 2 == 0 ? 0x6CC25Au : 0x4CA450u, 0x2C7848).At(x, y, -.1f).Size(1.1f, .8f, .8f).Ball(.3f, 8, 5);
                // The bush is .3 * .8 = .24 deep around z -.1, so z -.34 puts the rose right on
                // its front.
                s.Painted(rose => rose.Ink(at.Index % 2 == 0 ? 0xFFA9CCu : 0xFFF4F8u, 0xE080A8).At(x + .06f, y + .1f, -.34f)
                    .Ball(.09f, 6, 4));
            }
        }) { StandsOut = true },
    ];

    private static void Stretch(Sculptor s, int wear)
    {
        foreach (var at in Strew.Rows(3, 1))
        {
            // Only wear 1 shortens posts, by .2 where the index is odd. Adding wear * 7 to the
            // index draws other leans for each state.
            var (luck, height) = (Strew.Luck(at.Index + wear * 7), .74f + at.Luck * .1f - wear % 2 * at.Index % 2 * .2f);
            // A luck from 0 to 1 gives a lean of up to 4 degrees either way for wear 0, 8 for wear
            // 1 and 12 for wear 2.
            s.Ink(Wood, DarkWood).At(at.X, 0, 0).Turn(0, at.Turn, luck * (8 + wear * 8) - 4 - wear * 4).Lathe(6, (.17f, 0), (.16f, height))
                .Ink(0xE9C48C, Wood).Lathe(6, (.16f, height), (0, height + .2f));
        }
        // Slightly longer than the cell's 2 units, so that the rails of neighbouring cells meet
        // without a gap.
        s.Ink(0xB87C48, DarkWood).At(0, .58f, -.16f).Turn(0, 0, 1.5f - wear).Box(2.06f, .17f, .09f, .035f);
        if (wear == 1)
            s.At(-.45f, .24f, -.16f).Turn(0, 0, -2).Box(1.1f, .17f, .09f, .035f).At(.55f, .18f, -.24f).Turn(0, 14, -16)
                .Box(1, .17f, .09f, .035f);
        else
            s.At(0, .24f, -.16f).Turn(0, 0, -2).Box(2.06f, .17f, .09f, .035f);
    }
}
