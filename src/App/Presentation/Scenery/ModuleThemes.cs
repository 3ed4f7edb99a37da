/*
 * Picks the scenery look for a module plan. Of sends the landing to Landings, the one case that
 * uses the world and variant; any other name first goes through originals, which turns a gentler
 * copy into the name it borrows from, and the result is looked up in all. A name without a row
 * falls through to the plain look chosen by plan.Look, with meadow for whatever is neither woods
 * nor heights. So a row wins over plan.Look, and the look it is derived from alone decides its
 * landscape. The tables are built once, when the class is first used, and only read here.
 */
using Cairnfall.App.Meta;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>What sets each module apart from others of its look. A module without a row has the plain look.</summary>
internal static class ModuleThemes
{
    /// <summary>The module in which every match begins.</summary>
    private const string Landing = "start-landing";

    /// <summary>
    /// These must stay above the table of themes: static fields are initialised in the order they
    /// are written, and each row there copies one of them. Moved below it, they would still be null
    /// when the rows are built, and the class would fail to initialise. The same three objects are
    /// also what Of hands out for a module without a row, so they are shared, not copied. A copy
    /// made by "with" is shallow: a row that doesn't replace an array holds the very array of its
    /// base look, and writing to an element would change both.
    /// </summary>
    private static readonly SceneryLook meadow = SceneryLooks.Meadow, woods = SceneryLooks.Woods, heights = SceneryLooks.Heights;

    /// <summary>The gentler copies of modules for a new player's matches, and their originals.</summary>
    private static readonly Dictionary<string, string> originals = new()
    {
        ["tut-orchard"] = "std-fallen-orchard", ["tut-ford"] = "std-stepping-ford", ["tut-saw-lane"] = "std-saw-lane",
        ["tut-troll-hall"] = "boss-troll-hall",
    };

    /// <summary>
    /// A row names only what differs; the rest comes from its base look. Arrays are replaced whole,
    /// so one that should keep base entries must list them again, and Corner = null drops the
    /// base's corner. Example: "tut-ford" becomes "std-stepping-ford", a meadow with Flotsam 22
    /// instead of 12 that keeps FarBank 1.5. A row keyed by a name in originals would never be
    /// reached, and a repeated key silently replaces the earlier row. Rows from heights stay aloft,
    /// so they get cliffs and a brink. Where Pillar is set, a square of four boulders becomes one
    /// pillar; elsewhere each cell gets its own cover.
    /// </summary>
    private static readonly Dictionary<string, SceneryLook> all = new()
    {
        ["bridge-planks"] = meadow with
        {
            Landmarks = [Landmarks.Ducks, Landmarks.Willow, Landmarks.GreatLily, Landmarks.Boat], FarBank = 1.5f,
            Afloat = [Shore.Pad, Shore.Lotus, Shore.Shoal, Shore.Pad, Shore.Lily], Flotsam = 32,
            Plaza = new(Mosaics.OakSeal, Mosaics.SealRadius, 0, 7),
        },
        ["std-fallen-orchard"] = meadow with
        {
            Cover = Trees.Orchard, Pillar = Landmarks.GrandAppleTree, Trees = [Trees.Apple, Trees.Apple, Trees.Blossom], Groves = 70,
            Walls =
            [
                .. Hedges.Meadow.Cut, Hedges.Meadow.Blooming[2], Hedges.Golden.Blooming[0], Hedges.Golden.Cut[1], MeadowModels.Drystone[1],
            ],
            Corner = MeadowModels.FlowerTub, Wayside = [MeadowModels.Baskets, Wayside.Cart], Light = Daylights.BlossomMorning,
            Patches = [Patches.Petals, Patches.Clover, Patches.Daisies],
            Verge = [Litter.Apples, Litter.Apples, Plants.Daisy], Landmarks = [Landmarks.Cottage, Landmarks.Beehives, Landmarks.Haystacks],
        },
        ["std-stepping-ford"] = meadow with
        {
            Landmarks = [Landmarks.Watermill, Landmarks.Ducks, Landmarks.Willow, Landmarks.Boat], Kerb = Shore.Stones,
            Afloat = [Shore.Skerry, Shore.Lily], Flotsam = 22,
        },
        ["std-shield-wall"] = meadow with
        {
            Walls = MeadowModels.Palisades, Corner = MeadowModels.Drum, Fences = MeadowModels.ShieldFences, Post = HeightsModels.Banner,
            Stories = [Stories.LostShield, Stories.Molehills], Light = Daylights.Afternoon,
            Wayside = [MeadowModels.Bales, Wayside.Logs], Landmarks = [Landmarks.Tent, Landmarks.BlueTent, Landmarks.Windmill],
        },
        ["std-potters-hill"] = meadow with
        {
            Cover = MeadowModels.Jars, Post = MeadowModels.Jars[0], Wayside = [MeadowModels.Pots], Verge = [Litter.Shards, Plants.Daisy],
            Paving = new Tones(0xD0B498, 0xB89C88, 0x806858), Light = Daylights.Afternoon,
            Landmarks = [Landmarks.Kiln, Landmarks.Pottery, Landmarks.Cottage],
        },
        ["wave-ring"] = meadow with
        {
            Cover = HeightsModels.Menhirs, Plaza = new(Mosaics.StoneRose, Mosaics.CourtRadius, 0, 16),
            Landmarks = [Landmarks.Dolmen, Landmarks.GreatCairn, Landmarks.Willow],
        },
        ["boss-frog-pond"] = meadow with
        {
            Walls = [Shore.Bulrushes, Shore.Bulrushes, WoodsModels.MossyRocks], Wayside = [WoodsModels.Glowcaps],
            Post = MeadowModels.StoneFrog,
            Light = Daylights.Dusk, Grass = new Tones(0x94C458, 0x68A852, 0x387C58), Air = woods.Air with { Rate = 10 },
            Path = new Tones(0xB0A488, 0xA09480, 0x80684C),
            Plaza = new(Mosaics.Lily, Mosaics.ArenaRadius, 0, 20.5f) { Scattered = 15 },
            Patches = [Patches.Petals, Patches.Sorrel, Patches.Violets], Stories = [Stories.FrogTracks], Corner = null,
            Verge = [Plants.Bluebell, Plants.Fern, Plants.Clover],
            Afloat = [Shore.Lotus, Shore.Pad, Shore.Pad, Shore.Lotus, Shore.Lily], Flotsam = 42,
            Landmarks = [Landmarks.FrogQueen, Landmarks.Willow, Landmarks.GreatLily],
        },
        ["cap-lone-cairn"] = meadow with
        {
            Light = Daylights.BlossomMorning,
            Fields = [MeadowModels.Lavender, MeadowModels.Poppies], Wayside = [Wayside.Cairn, MeadowModels.Bales],
            Landmarks = [Landmarks.GreatCairn, Landmarks.Haystacks, Landmarks.Windmill],
        },
        ["tut-first-steps"] = woods with
        {
            Grass = new Tones(0x98D468, 0x70BC5C, 0x489458), Path = new Tones(0xD8B67E, 0xC49C6A, 0x86643F), Canopy = 0.16f,
            Blossom = 34, Flotsam = 30, FarBank = 1.5f, Afloat = [Shore.Lily, Shore.Pad, Shore.Lily],
            Flowers = [Plants.Daisy, Plants.Bluebell, Plants.Mushroom, Plants.Clover],
            HasOneLayout = true,
            Staged =
            [
                (Landmarks.FallenCairn, -6, 8), (Landmarks.Bivouac, 6, 8), (Landmarks.Footbridge, 0, 12),
                (Landmarks.GreatGlowcap, -14, 14), (Landmarks.GreatToadstool, 10, 14), (Landmarks.Ducks, -10, 4), (Landmarks.Boat, 10, 2),
                (Landmarks.GreatLily, 12, 8),
            ],
            Air = woods.Air with { Rate = 12 },
        },
        ["bridge-roots"] = woods with
        {
            Cover = [WoodsModels.LampTrunk], Landmarks = [Landmarks.GreatRoots, Landmarks.GreatGlowcap, Landmarks.GreatOak],
            Plaza = new(Mosaics.MossSeal, Mosaics.SealRadius, 0, 7),
        },
        ["std-saw-lane"] = woods with
        {
            Cover = [WoodsModels.Timber, WoodsModels.Trunk, WoodsModels.Nursery],
            Walls = [WoodsModels.Log, WoodsModels.Boards, WoodsModels.Log],
            Kerb = Shore.Kerb,
            Wayside = [Wayside.Logs, Wayside.Stump], Verge = [Litter.Shavings, Plants.Fern], OnPath = Litter.Shavings,
            Landmarks = [Landmarks.Sawmill, Landmarks.Woodpile, Landmarks.GreatOak],
        },
        ["std-thorn-steps"] = woods with
        {
            Walls = [.. WoodsModels.Brambles, WoodsModels.MossyRocks], Corner = null, Cover = WoodsModels.ThornTrunks,
            Light = Daylights.RoseShade,
            Scrub = [WoodsModels.Brambles[1], WoodsModels.Ferns, WoodsModels.Brambles[2]],
            Flowers = [Plants.Clover, Litter.Leaves], Landmarks = [Landmarks.GreatThorn, Landmarks.GreatToadstool],
        },
        ["std-powder-yard"] = woods with
        {
            Grass = new Tones(0xB0B454, 0x809C50, 0x4C7450), Patches = [Patches.Gold, Patches.OldStones, Patches.Autumn],
            Trees = [WoodsModels.Fir, Trees.Golden, WoodsModels.Oak],
            Walls = [.. MeadowModels.Palisades, WoodsModels.MossyRocks, WoodsModels.Boards], Light = Daylights.AmberShade,
            Wayside = [WoodsModels.Sacks, WoodsModels.Boards], Verge = [Litter.Soot, Plants.Fern], OnPath = Litter.Soot,
            Landmarks = [Landmarks.PowderHouse, Landmarks.Woodpile, Landmarks.GreatToadstool],
        },
        ["std-grave-song"] = woods with
        {
            Cover = GraveModels.Tombs, Walls = [GraveModels.Graves, GraveModels.Graves, WoodsModels.MossyRocks],
            Fences = GraveModels.Railings, Corner = null, Light = Daylights.Moonlight,
            Plaza = new(Mosaics.Moon, Mosaics.CourtRadius, 0, 32),
            Patches = [Patches.Violets, Patches.Ivy, Patches.OldStones],
            Post = GraveModels.Tombs[0], Verge = [GraveModels.Candles, Plants.Bluebell, Plants.Fern], Wayside = [WoodsModels.Glowcaps],
            Trees = [GraveModels.DeadTree, WoodsModels.Fir], Landmarks = [Landmarks.Crypt, Landmarks.DeadTree, Landmarks.GreatGlowcap],
            Air = woods.Air with { StartColor = Color.Hex(0xCDB0FF) },
        },
        ["std-whisper-grove"] = woods with
        {
            Cover = [WoodsModels.Trunk, WoodsModels.Sleeper, WoodsModels.Nursery, WoodsModels.Roost],
            Verge = [Plants.Glowcap, Plants.Fern, Plants.Glowcap],
            Grass = new Tones(0x68BC84, 0x4C9C74, 0x2E7064), Patches = [Patches.Sorrel, Patches.Violets, Patches.Ivy],
            Wayside = [WoodsModels.Glowcaps], Landmarks = [Landmarks.GreatOak, Landmarks.GreatGlowcap, Landmarks.GreatToadstool],
            Light = Daylights.MistyShade,
        },
        ["boss-troll-hall"] = woods with
        {
            Light = Daylights.Firelight, Canopy = 0.1f, Paving = new Tones(0xB0A888, 0x989078, 0x54644C),
            Plaza = new(Mosaics.SunWheel, Mosaics.ArenaRadius, 0, 21.5f) { Paved = 14 },
            Patches = [Patches.Autumn, Patches.Ivy], Stories = [Stories.TrollTracks], Corner = null,
            Pillar = Landmarks.HallPillar, Walls = HallModels.Walls, Post = HallModels.Totem,
            Air = woods.Air with { StartColor = Color.Hex(0xFFD070), OtherColor = Color.Hex(0xFFA04C) },
            Verge = [Litter.Bones, Plants.Mushroom],
            Landmarks = [Landmarks.Throne, Landmarks.Cauldron, Landmarks.GreatToadstool],
        },
        ["bridge-arches"] = heights with
        {
            Landmarks = [Landmarks.Aqueduct], Post = HeightsModels.Columns[0],
            Plaza = new(Mosaics.StoneSeal, Mosaics.SealRadius, 0, 9.6f),
        },
        ["std-watch-post"] = heights with
        {
            Cover = [.. HeightsModels.Columns, HeightsModels.Menhirs[1]], Plaza = new(Mosaics.WindRose, Mosaics.CourtRadius, 0, 31),
            Landmarks = [Landmarks.Watchtower, Landmarks.Arch, Landmarks.BlueTent], Light = Daylights.FirstStar,
            Stories = [Stories.LostShield, Stories.Sundial, Stories.Spiral],
        },
        ["std-old-quarry"] = heights with
        {
            Cover = HeightsModels.Blocks, Post = HeightsModels.Blocks[0], Walls = Rocks.Ledges, Corner = null, Groves = 100,
            HasDarkSoil = true, Stories = [Stories.Fossil, Stories.Spiral], Light = Daylights.HighSun,
            Trees = [.. Rocks.Crags, Trees.Golden, WoodsModels.Fir],
            Wayside = [HeightsModels.Heather, Wayside.Logs], Verge = [Litter.Pebbles, Plants.Straw],
            Patches = [Patches.Bedrock, Patches.Heath, Patches.Bedrock, Patches.Gold],
            Landmarks = [Landmarks.Crane, Landmarks.GoldenTree],
        },
        ["std-ember-pit"] = heights with
        {
            Light = Daylights.Embers, Water = new Tones(0xFFD060, 0xF0602C, 0x6E1E34),
            Grass = new Tones(0xB8846C, 0x746478, 0x463C5C), Paving = new Tones(0xB4A094, 0x988684, 0x4A3C54), Tufts = 0.8f,
            Cover = HeightsModels.Basalt, Walls = EmberModels.Walls, Corner = null, Fields = EmberModels.Fields, Groves = 35,
            Trees = [.. EmberModels.Crags, GraveModels.DeadTree], Scrub = [EmberModels.Crags[2], EmberModels.Walls[1]],
            Wayside = [EmberModels.Walls[1]], Undersides = EmberModels.Undersides, Banks = EmberModels.Brinks, Pier = EmberModels.Pier,
            Islets = EmberModels.Islets,
            Kerb = EmberModels.Kerb, Patches = [Patches.Crust, Patches.Cinders, Patches.Crust], Stories = [Stories.Claws, Stories.Fossil],
            Verge = [Litter.Embers, Litter.Soot], Flowers = [Litter.Soot, Plants.Straw],
            Landmarks = [Landmarks.FireMountain, Landmarks.Brazier, Landmarks.DeadTree],
            Air = heights.Air with
            {
                Shape = Bits.Mote, Rate = 9, Lifetime = (2.2f, 3.6f), Speed = (0.7f, 1.5f), Spread = 24, Size = (0.06f, 0.12f),
                MaxCount = 36, StartColor = Color.Hex(0xFFD65A), OtherColor = Color.Hex(0xFF5A24),
            },
        },
        ["wave-terrace"] = heights with
        {
            Cover = [HeightsModels.Urn, HeightsModels.Columns[0], HeightsModels.Columns[1]],
            Landmarks = [Landmarks.Pavilion, Landmarks.GoldenTree],
            Plaza = new(Mosaics.StoneRose, Mosaics.CourtRadius, -6.2f, 19),
        },
        ["cap-twin-stones"] = heights with
        {
            Cover = HeightsModels.Menhirs,
            Landmarks = [Landmarks.Dolmen, Landmarks.GreatCairn, Landmarks.GoldenTree],
        },
    };

    /// <summary>The names of the modules that have a theme.</summary>
    public static IEnumerable<string> Names => [Landing, .. all.Keys, .. originals.Keys];

    /// <summary>The world and the layout matter only to the landing.</summary>
    public static SceneryLook Of(ModulePlan plan, Surroundings world, int variant) => plan.Name == Landing ? Landings.Of(world, variant)
        : all.GetValueOrDefault(originals.GetValueOrDefault(plan.Name, plan.Name))
        ?? plan.Look switch { ModuleLook.woods => woods, ModuleLook.heights => heights, _ => meadow };
}
