/*
 * Holds the base looks that ModuleThemes either hands out unchanged or copies with a few
 * properties replaced, so an edit here reaches each theme that doesn't override the property. What
 * a look leaves out takes the default written in SceneryLook; the compiler insists only on the
 * required ones. The looks don't refer to each other, so their order is free, and each gets its
 * air from Drifting.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The three landscapes.</summary>
internal static class SceneryLooks
{
    /// <summary>
    /// Leans most on the defaults of SceneryLook: its paths, paving, boards, water, kerb, fences
    /// and banks all come from there, so changing such a default changes the meadow too. It is also
    /// the fallback for a plan whose look is neither woods nor heights.
    /// </summary>
    public static readonly SceneryLook Meadow = new()
    {
        Light = Daylights.LateMorning,
        Grass = new Tones(0x9CD455, 0x78BC4C, 0x4C9444),
        FarBank = 1.5f,
        Walls = MeadowModels.Drystone,
        Corner = MeadowModels.CornerStones,
        Wayside = [Wayside.Cart, MeadowModels.Bales, Hedges.Meadow.Blooming[1], Hedges.Meadow.Blooming[0]],
        Fields = [MeadowModels.Wheat, MeadowModels.Lavender, MeadowModels.Wheat, MeadowModels.Pumpkins, MeadowModels.Poppies],
        Scrub = Hedges.Meadow.Scrub,
        Trees = [Trees.Green, Trees.Apple, Trees.Green, Trees.Blossom],
        Groves = 35,
        Landmarks = [Landmarks.Windmill, Landmarks.Haystacks, Landmarks.Cottage, Landmarks.Boat],
        Cover = Rocks.Boulders,
        Post = Wayside.WayCairn,
        Patches = [Patches.Clover, Patches.Daisies, Patches.Clover, Patches.Buttercups],
        Stories = [Stories.Picnic, Stories.Molehills, Stories.Spiral],
        Flowers = [Plants.Daisy, Plants.Daisy, Plants.Clover, Plants.Bluebell],
        Verge = [Plants.Daisy, Plants.Fern, Litter.Pebbles, Plants.Clover, Plants.Daisy],
        Afloat = [Shore.Lily, Shore.Pad, Shore.Shoal, Shore.Skerry],
        Air = Drifting(Bits.Leaf, 0xFFFFFF, 0xFFC4DC, size: 0.12f),
    };

    /// <summary>
    /// Water is left at the default on purpose of matching the meadow where two modules meet.
    /// FarBank stays 0 here, so a theme that wants open water beside the plan sets it itself.
    /// Raising Rate from 3 to 7 with lifetimes of 3 to 5 gives about 21 to 35 particles at once,
    /// which just reaches the MaxCount of 32 that Drifting sets.
    /// </summary>
    public static readonly SceneryLook Woods = new()
    {
        Light = Daylights.GreenShade,
        Grass = new Tones(0x7CBC5E, 0x58A25A, 0x347856),
        Path = new Tones(0xB8A078, 0xA48C68, 0x70604C),
        Paving = new Tones(0xB0B8AC, 0x949E9C, 0x4A6C58),
        Boards = new Tones(0xA88458, 0x8E6C48, 0x54402E),
        Canopy = 0.2f,
        Tufts = 1.3f,
        Walls = [WoodsModels.Log, WoodsModels.Ferns, WoodsModels.MossyRocks, WoodsModels.Log, WoodsModels.MossyRocks],
        Corner = WoodsModels.LogEnds,
        Wayside = [WoodsModels.Toadstools, Wayside.Stump, WoodsModels.Glowcaps],
        Fields = [WoodsModels.Ferns],
        Scrub = [WoodsModels.Ferns, WoodsModels.Ferns, WoodsModels.Toadstools, Hedges.Woods.Scrub[0], WoodsModels.Glowcaps],
        Trees = [WoodsModels.Fir, WoodsModels.Oak, WoodsModels.Fir, WoodsModels.Birch],
        Groves = 100,
        Landmarks = [Landmarks.GreatToadstool, Landmarks.GreatOak, Landmarks.GreatGlowcap],
        Cover = [Trees.Broken, WoodsModels.Trunk, WoodsModels.Nursery, Rocks.Boulders[0]],
        Post = WoodsModels.LampTrunk,
        Kerb = WoodsModels.Root,
        Patches = [Patches.Autumn, Patches.Sorrel, Patches.Ivy, Patches.Autumn, Patches.Violets, Patches.OldStones],
        Stories = [Stories.FairyRing, Stories.TrollTracks, Stories.Spiral],
        Flowers = [Plants.Mushroom, Litter.Leaves, Plants.Bluebell, Litter.Leaves],
        Verge = [Plants.Fern, Plants.Mushroom, Plants.Fern, Plants.Glowcap, Litter.Leaves],
        OnPath = Litter.Leaves,
        Blossom = 14,
        Afloat = [Shore.Lily, Shore.Pad, Shore.Skerry],
        Air = Drifting(Bits.Flash, 0xF4FF9A, 0xB8FFD8, size: 0.085f) with { Rate = 7 },
    };

    /// <summary>
    /// IsAloft makes ModuleScenery.LayOut add cliffs and a brink after all other steps, and it is
    /// why Water may differ from the other looks: these tones colour the sky below, not water that
    /// meets a neighbour's. Undersides, Pier and Islets aren't set because their defaults are
    /// already models of the heights.
    /// </summary>
    public static readonly SceneryLook Heights = new()
    {
        Light = Daylights.GoldenEvening,
        Grass = new Tones(0xC8C058, 0x88AC54, 0x488460),
        Path = new Tones(0xBCA888, 0xA8947C, 0x70645C),
        Paving = new Tones(0x9CACC0, 0x8090AC, 0x4C5878),
        Water = new Tones(0xFFDCB4, 0xE49CA8, 0x7474C8),
        IsAloft = true,
        IsFarmland = false,
        HasDarkSoil = false,
        Tufts = 2.6f,
        Walls = HeightsModels.Ruins,
        Corner = HeightsModels.ColumnFoot,
        Wayside = [HeightsModels.FallenColumn, HeightsModels.Heather],
        Fields = [HeightsModels.Heather, HeightsModels.DryGrass],
        Scrub = [HeightsModels.Heather, HeightsModels.DryGrass, HeightsModels.FallenColumn],
        Trees = [Trees.Golden, HeightsModels.Menhirs[0]],
        Groves = 50,
        Landmarks = [Landmarks.Arch, Landmarks.GoldenTree, Landmarks.Dolmen],
        Cover = HeightsModels.Columns,
        Post = HeightsModels.Banner,
        Fences = HeightsModels.Balustrades,
        Kerb = HeightsModels.Parapet,
        Patches = [Patches.Bedrock, Patches.Gold, Patches.Heath, Patches.Gold],
        Stories = [Stories.Sundial, Stories.Spiral, Stories.Fossil],
        Banks = HeightsModels.Brinks,
        Flowers = [Plants.Thistle, Plants.Daisy, Litter.Pebbles],
        Verge = [Litter.Pebbles, Plants.Straw, Plants.Thistle, Plants.Straw],
        Air = Drifting(Bits.Leaf, 0xFFD65A, 0xF2873C, size: 0.15f) with { Speed = (0.8f, 1.6f) },
    };

    /// <summary>
    /// The given size is the largest; the smallest is 0.6 of it, so 0.15 yields 0.09 to 0.15. At
    /// rate 3 and lifetimes of 3 to 5 about 9 to 15 particles live at once, well under MaxCount; a
    /// caller that raises Rate or Lifetime through "with" should check that product against 32.
    /// Each call makes a new object, so such changes stay with one look.
    /// </summary>
    private static ParticleLook Drifting(Model shape, uint one, uint other, float size) => new()
    {
        Shape = shape, Loops = true, Rate = 3, Lifetime = (3, 5), Speed = (0.2f, 0.6f), Size = (size * 0.6f, size), Spread = 89,
        EmitterRadius = 14, SizeAtBirth = 0, Spin = 160, MaxCount = 32, Follows = true,
        StartColor = Color.Hex(one), OtherColor = Color.Hex(other),
    };
}
