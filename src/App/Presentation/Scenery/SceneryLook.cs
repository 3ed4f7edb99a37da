using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The models and colours of one kind of landscape.
internal sealed record SceneryLook
{
    public required Tones Grass { get; init; }
    public required Model[] Trees { get; init; }

    /// Higher than a hero.
    public required Model[] Thickets { get; init; }

    /// Lower than a hero's chest: the hedge along the path, its blooming variants, and the scrub behind it.
    public required Model[] Hedge { get; init; }
    public required Model[] Blooming { get; init; }
    public required Model[] Scrub { get; init; }

    /// Props that now and then replace a hedge cell.
    public Model[] Wayside { get; init; } =
        [Presentation.Wayside.Cart, Presentation.Wayside.Logs, Presentation.Wayside.Stump, Presentation.Wayside.Cairn];

    /// The models for boulder cells.
    public Model[] Cover { get; init; } = Rocks.Boulders;

    public required Model[] Flowers { get; init; }

    /// Small plants at the foot of the hedges.
    public required Model[] Verge { get; init; }

    /// Percent of grass cells that have flowers.
    public int Blossom { get; init; } = 9;

    private static readonly SceneryLook meadow = new()
    {
        Grass = new Tones(0x97DA4F, 0x7CC24A, 0x5E9D3E),
        Trees = [Presentation.Trees.Green, Presentation.Trees.Apple, Presentation.Trees.Green],
        Thickets = Hedges.Meadow.Thickets,
        Hedge = Hedges.Meadow.Cut,
        Blooming = Hedges.Meadow.Blooming,
        Scrub = Hedges.Meadow.Scrub,
        Cover = [.. Rocks.Boulders, Presentation.Trees.Broken],
        Flowers = [Plants.Daisy, Plants.Daisy, Plants.Clover, Plants.Bluebell],
        Verge = [Plants.Daisy, Plants.Fern, Litter.Pebbles, Plants.Clover, Litter.Leaves, Plants.Fern],
    };

    private static readonly SceneryLook woods = new()
    {
        Grass = new Tones(0x6FBF62, 0x4F9B58, 0x33704A),
        Trees = [Presentation.Trees.Old],
        Thickets = Hedges.Woods.Thickets,
        Hedge = Hedges.Woods.Cut,
        Blooming = Hedges.Woods.Blooming,
        Scrub = Hedges.Woods.Scrub,
        Cover = [.. Rocks.Boulders, Presentation.Trees.Broken, Presentation.Trees.Broken],
        Flowers = [Plants.Mushroom, Plants.Bluebell],
        Verge = [Plants.Fern, Plants.Mushroom, Plants.Fern, Litter.Pebbles, Litter.Leaves],
    };

    private static readonly SceneryLook heights = new()
    {
        Grass = new Tones(0xD8C765, 0xB9A552, 0x857640),
        Trees = Rocks.Boulders,
        Thickets = Rocks.Crags,
        Hedge = Rocks.Ledges,
        Blooming = Rocks.Ledges,
        Scrub = Rocks.Ledges,
        Wayside = [Presentation.Wayside.Cairn],
        Flowers = [Plants.Daisy],
        Verge = [Litter.Pebbles, Plants.Fern, Litter.Pebbles],
    };

    public static SceneryLook Of(ModuleLook look) => look switch
    {
        ModuleLook.woods => woods,
        ModuleLook.heights => heights,
        _ => meadow,
    };
}
