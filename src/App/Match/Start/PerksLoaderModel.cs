using Cairnfall.Sim;

namespace Cairnfall.App;

/// How often each perk comes. Perks without a row never do.
public sealed class AllPerksWithWeightsConfig : AbstractConfig
{
    public List<HeroPerksPossibilityStruct> PossibleHeroPerks { get; init; }
        = [.. Enum.GetValues<HeroPerkId>().Where(perk => perk != 0).Select(perk => new HeroPerksPossibilityStruct(perk, 1))];

    public List<WorldPerksPossibilityStruct> PossibleWorldPerks { get; init; }
        = [.. Enum.GetValues<WorldPerkId>().Where(perk => perk != 0).Select(perk => new WorldPerksPossibilityStruct(perk, 1))];
}

public sealed record RuntimeConfigPerksData(WorldPerksPossibilityStruct[] PossibleWorldPerks, HeroPerksPossibilityStruct[] PossibleHeroPerks);

/// What this match may offer: what the setup and the mode allow, as often as the table says and in its order.
public sealed class PerksLoaderModel
{
    [Inject] private readonly Game game = null!;
    [Inject] private readonly AllPerksWithWeightsConfig allPerksWithWeightsConfig = null!;

    public RuntimeConfigPerksData GetPossiblePerks()
    {
        var (setup, mode) = (game.GameSetup, game.GameModeConfig);
        var worldPerks = Narrow(setup.PossibleWorldPerks, mode?.PossibleWorldPerks);
        var heroPerks = Narrow(setup.PossibleHeroPerks, mode?.PossibleHeroPerks);
        return new RuntimeConfigPerksData(
            [.. allPerksWithWeightsConfig.PossibleWorldPerks.Where(row => worldPerks.Contains(row.PerkId))],
            [.. allPerksWithWeightsConfig.PossibleHeroPerks.Where(row => heroPerks.Contains(row.PerkId))]);
    }

    private static HashSet<T> Narrow<T>(List<T> allowed, IReadOnlyList<T>? byMode)
        => [.. byMode is null ? allowed : allowed.Intersect(byMode)];
}

public sealed class PerksLoaderModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<PerksLoaderModel>();
}
