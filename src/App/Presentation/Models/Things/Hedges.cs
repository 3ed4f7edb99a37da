/*
 * Makes three sets of greenery, one for each palette, and each set holds trimmed hedges, flowering
 * hedges and wild thickets. The private constructor fills the arrays through Hedge and Wild, whose
 * delegates read the palette from the instance. Each delegate starts its own Random from a fixed
 * seed, so a model comes out the same whenever it is sculpted. The order of the random draws is
 * therefore part of the shape: an added, removed or moved draw changes everything after it.
 */
using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The models of hedges and bushes. Each fills one cell, so that rows have no holes.</summary>
public sealed class Hedges
{
    private readonly record struct Leaves(uint Light, uint Base, uint Dark, uint Shade);

    // Clearly darker than the ground one walks on.
    public static readonly Hedges Meadow = new(new Leaves(0x5DB555, 0x489F51, 0x3A9150, 0x1D6148));
    public static readonly Hedges Woods = new(new Leaves(0x3F8F5C, 0x2F7B54, 0x266C50, 0x123F3C));

    public static readonly Hedges Golden = new(new Leaves(0x9CC850, 0x74AC48, 0x549444, 0x24644A));

    private readonly Leaves leaves;

    /// <summary>
    /// The palette is set before the models are made, because their delegates read it. The seven
    /// hedges have different seeds, so no two share their lumps.
    /// </summary>
    private Hedges(Leaves leaves)
    {
        this.leaves = leaves;
        Cut = [Hedge(1), Hedge(2), Hedge(3), Hedge(4)];
        Blooming = [Hedge(5, 0xFFFFFF, 0xFFD84A), Hedge(6, 0xFFA9CC, 0xFFF3B8), Hedge(7, 0xF0503C, 0xA82836)];
        Scrub = [Wild(1, 0.85f), Wild(2, 0.8f), Wild(3, 0.9f)];
    }

    // Trimmed to the cell, and lower than a hero's chest.
    public Model[] Cut { get; }
    public Model[] Blooming { get; }

    /// <summary>Low and untrimmed, for the cells behind the hedge.</summary>
    public Model[] Scrub { get; }

    /// <summary>
    /// Petals of 0 mean a plain hedge without flowers, so pure black can't be used as a petal
    /// colour.
    /// </summary>
    private Model Hedge(int seed, uint petals = 0, uint heart = 0) => new("Hedge", s =>
    {
        var random = new Random(seed);
        s.Ink(leaves.Dark, leaves.Shade).At(0, .2f, 0).Box(2.02f, .66f, 2.02f, .1f);
        for (var i = 0; i < 7; i++)
        {
            // Four lumps in the corners and three smaller ones on top.
            var isOnTop = i > 3;
            // The integer division i / 2 puts lumps 0 and 1 at z -.49 and lumps 2 and 3 at .49,
            // while i % 2 picks the side. Lumps 4 to 6 stand in a row at x -.66, 0 and .66.
            var (x, z) = isOnTop ? ((i - 5) * .66f, Spread(random, .62f)) : ((i % 2 - .5f) * .98f, (i / 2 - .5f) * .98f);
            var radius = isOnTop ? .36f + Spread(random, .05f) : .57f + Spread(random, .04f);
            var place = new Vector3(x + Spread(random, .05f), isOnTop ? .56f : .37f + Spread(random, .06f), z + Spread(random, .05f));
            s.Ink(isOnTop ? leaves.Light : i % 3 == 0 ? leaves.Base : leaves.Dark, leaves.Shade)
                .At(place.X, place.Y, place.Z).Turn(0, i * 37, 0).Size(1, .9f, 1).Ball(radius, 10, 5, .35f);
            // The flower moves up and towards negative z in proportion to the radius, so it stays
            // near the surface of a large or a small lump. Lump 2, at the back, gets none.
            if (petals != 0 && i != 2)
                Bloom(s, place + new Vector3(Spread(random, .12f), .68f * radius, -.55f * radius), petals, heart);
        }
    }) { Sway = .02f, HasSpot = false };

    private static void Bloom(Sculptor s, Vector3 at, uint petals, uint heart) => s.Painted(bloom =>
    {
        bloom.Ink(petals).At(at.X, at.Y, at.Z).Turn(-35, 0, 0).Size(1, .55f, 1)
            .Fine(blossom => blossom.Ball(.12f, 7, 4, .5f), blossom => blossom.Lathe(4, (.12f, 0), (0, .1f)));
        bloom.Fine(middle => middle.Ink(heart, heart).At(at.X, at.Y + .05f, at.Z - .04f).Ball(.05f, 5, 3));
    });

    /// <summary>A heap of leaves, wider than its cell.</summary>
    private Model Wild(int seed, float height) => new("Thicket", s =>
    {
        var random = new Random(seed * 7);
        // Reaches 1.25 from the middle, past the cell's edge at 1. Its top is at .3 + 1.25 * .4 =
        // .8 of the height, so the lumps rise above it.
        s.Ink(leaves.Dark, leaves.Shade).At(0, height * .3f, 0).Size(1, height * .4f, 1).Ball(1.25f, 11, 6, .4f);
        for (var i = 0; i < 6; i++)
        {
            // Five lumps at steps of 1.25 radians form a ring that the seed rotates; the sixth, i
            // 5, stands near the middle and has the full height.
            var (sine, cosine) = MathF.SinCos(i * 1.25f + seed);
            var away = i == 5 ? .1f : .78f;
            var radius = .5f + .2f * random.NextSingle();
            // This is where the lump's crown ends. Its centre goes lower by radius * .85, which is
            // half the height of the flattened ball.
            var top = height * (i == 5 ? 1 : .62f + .3f * random.NextSingle());
            s.Ink(i == 5 ? leaves.Light : i % 2 == 0 ? leaves.Base : leaves.Dark, leaves.Shade)
                .At(sine * away, top - radius * .85f, cosine * away).Turn(0, i * 50, 0).Size(1, .85f, 1).Ball(radius, 10, 6, .2f);
        }
    }) { Sway = .015f, HasSpot = false };

    /// <summary>
    /// Gives an even spread from -reach up to, but not including, reach, and takes one draw from
    /// the generator.
    /// </summary>
    private static float Spread(Random random, float reach) => (random.NextSingle() * 2 - 1) * reach;
}
