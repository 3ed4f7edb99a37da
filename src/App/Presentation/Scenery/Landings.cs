/*
 * Chooses the look of a match's first module from its world and a variant number. Three base looks
 * are varied into one table per world; Of takes an entry from the matching table, then adds a
 * coast and the craft that Arrival names. Both the entry and the coast follow from the variant
 * alone, so the same world and variant give the same look.
 */
using Cairnfall.App.Meta;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The looks of the landing, where every match begins: several for each world of the map. The heroes' boat, raft or balloon
/// waits beside it.
/// </summary>
internal static class Landings
{
    /// <summary>The place of the heroes' boat, raft or balloon, in module space. With a coast on the right, x is mirrored.</summary>
    private static readonly (float X, float Z) Mooring = (10, 4);

    /// <summary>
    /// These must stay above the tables, whose initialisers copy them. Landscape scales FarBank by
    /// 0.5 to 1.5, so a value of 4 starts the far land between 3 and 7 columns out, just within the
    /// 7 columns it keeps on each side.
    /// </summary>
    private static readonly SceneryLook
        sea = SceneryLooks.Meadow with { FarBank = 4 },
        mist = SceneryLooks.Woods with { FarBank = 3, Air = SceneryLooks.Woods.Air with { Rate = 12 } },
        clouds = SceneryLooks.Heights;

    /// <summary>
    /// Each entry states only its differences from sea. The second lowers FarBank to 1.5, which
    /// brings the far land to between 1 and 3 columns out. Its fixed indexes into Blooming run
    /// while the class is initialised, so a list too short for them would make the whole class
    /// unusable.
    /// </summary>
    private static readonly SceneryLook[] seas =
    [
        sea with { Landmarks = [Landmarks.Lighthouse, Landmarks.Ducks, Landmarks.FerryHouse] },
        sea with
        {
            Light = Daylights.BlossomMorning, FarBank = 1.5f, Trees = [Trees.Blossom, Trees.Apple, Trees.Blossom], Groves = 70,
            Walls = [.. Hedges.Meadow.Cut, Hedges.Meadow.Blooming[2], Hedges.Golden.Blooming[0]], Corner = MeadowModels.FlowerTub,
            Patches = [Patches.Petals, Patches.Clover, Patches.Daisies],
            Landmarks = [Landmarks.Cottage, Landmarks.GreatLily, Landmarks.Beehives],
        },
        sea with
        {
            Light = Daylights.Afternoon, FarBank = 2.5f, Fields = [MeadowModels.Wheat, MeadowModels.Poppies],
            Walls = MeadowModels.Palisades, Corner = MeadowModels.Drum, Post = HeightsModels.Banner,
            Landmarks = [Landmarks.Tent, Landmarks.Ducks, Landmarks.Windmill, Landmarks.BlueTent],
        },
        sea with
        {
            Light = Daylights.Dusk, Grass = new Tones(0x94C458, 0x68A852, 0x387C58), Air = SceneryLooks.Woods.Air with { Rate = 10 },
            Afloat = [Shore.Lotus, Shore.Pad, Shore.Lotus, Shore.Lily], Flotsam = 40,
            Landmarks = [Landmarks.Watermill, Landmarks.GreatLily, Landmarks.Willow],
        },
    ];

    /// <summary>
    /// All entries keep the FarBank and Air of mist, so a change there reaches the whole table.
    /// </summary>
    private static readonly SceneryLook[] mists =
    [
        mist with { Landmarks = [Landmarks.GreatOak, Landmarks.GreatRoots, Landmarks.Bivouac] },
        mist with
        {
            Light = Daylights.RoseShade, Walls = [WoodsModels.Log, WoodsModels.Ferns, WoodsModels.MossyRocks],
            Landmarks = [Landmarks.GreatToadstool, Landmarks.GreatLily, Landmarks.GreatOak],
        },
        mist with
        {
            Light = Daylights.AmberShade, Grass = new Tones(0xB0B454, 0x809C50, 0x4C7450),
            Trees = [Trees.Golden, WoodsModels.Birch, WoodsModels.Fir], Patches = [Patches.Gold, Patches.Autumn, Patches.OldStones],
            Landmarks = [Landmarks.Bivouac, Landmarks.Ducks, Landmarks.Woodpile],
        },
        mist with
        {
            Light = Daylights.Moonlight, Grass = new Tones(0x68BC84, 0x4C9C74, 0x2E7064), Wayside = [WoodsModels.Glowcaps],
            Patches = [Patches.Violets, Patches.Ivy], Verge = [Plants.Glowcap, Plants.Fern, Plants.Bluebell],
            Afloat = [Shore.Lotus, Shore.Pad], Flotsam = 40,
            Landmarks = [Landmarks.GreatGlowcap, Landmarks.GreatRoots, Landmarks.GreatOak],
        },
    ];

    /// <summary>
    /// The first entry names no Light and so keeps that of Heights. The tables may differ in
    /// length, since Of reads the length of the one it chose.
    /// </summary>
    private static readonly SceneryLook[] skies =
    [
        clouds with { Landmarks = [Landmarks.Pavilion, Landmarks.GoldenTree, Landmarks.Arch] },
        clouds with { Light = Daylights.HighSun, Landmarks = [Landmarks.Aqueduct, Landmarks.Dolmen] },
        clouds with
        {
            Light = Daylights.Afternoon, Grass = new Tones(0xD0A85C, 0x98985C, 0x547460), Trees = [Trees.Golden],
            Cover = HeightsModels.Menhirs, Patches = [Patches.Heath, Patches.Gold],
            Landmarks = [Landmarks.GreatCairn, Landmarks.GoldenTree, Landmarks.Dolmen],
        },
        clouds with { Light = Daylights.FirstStar, Landmarks = [Landmarks.Watchtower, Landmarks.BlueTent, Landmarks.GoldenTree] },
    ];

    /// <summary>
    /// The variant must not be negative: its remainder could be negative too and fall outside the
    /// table.
    /// </summary>
    public static SceneryLook Of(Surroundings world, int variant)
    {
        var looks = world switch { Surroundings.Mist => mists, Surroundings.Clouds => skies, _ => seas };
        // The remainder picks the look and the quotient picks the coast: -1, 0 for none, or 1.
        // With four looks, variant 6 gives the third look without a coast, 9 gives the second with
        // coast 1, and 12 starts over. Adding a look therefore changes what existing variants
        // mean.
        var (look, coast) = (looks[variant % looks.Length], variant / looks.Length % 3 - 1);
        // The copy leaves the shared table entry as it was. A coast of 1 covers water at high
        // columns, where x is positive, so the craft moves from x = 10 to -10.
        return look with { Coast = coast, Staged = [(Arrival(world), coast > 0 ? -Mooring.X : Mooring.X, Mooring.Z)] };
    }

    /// <summary>
    /// Its cases must match those in Of, or a craft would appear in another world's scenery.
    /// </summary>
    private static Landmark Arrival(Surroundings world)
        => world switch { Surroundings.Mist => Landmarks.Raft, Surroundings.Clouds => Landmarks.Balloon, _ => Landmarks.Boat };
}
