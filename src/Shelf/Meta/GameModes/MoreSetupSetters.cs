using Cairnfall.App.Meta;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>For matches that are put together by hand. Chainable like the setters of the setup itself.</summary>
public static class MoreSetupSetters
{
    extension(GameSetup setup)
    {
        public GameSetup SetGameMode(GameModeId mode) => setup.Change(() => setup.PossibleGameModes = [mode]);
        public GameSetup AllowUseAllGameModes() => setup.Change(() => setup.PossibleGameModes = AllButNone<GameModeId>());

        public GameSetup SetAllowedModules(IReadOnlyList<string> modules) => setup.SetModules(modules, MapType.Random);

        public GameSetup AddPossibleHeroPerk(HeroPerkId perk) => setup.AddPossibleHeroPerks([perk]);
        public GameSetup AddPossibleHeroPerks(IEnumerable<HeroPerkId> perks) => setup.Change(() => setup.PossibleHeroPerks.AddRange(perks));
        public GameSetup AllowUseAllHeroPerks() => setup.Change(() => setup.PossibleHeroPerks = AllButNone<HeroPerkId>());

        public GameSetup AllowUseAllWorldPerks() => setup.Change(() => setup.PossibleWorldPerks = AllButNone<WorldPerkId>());

        public GameSetup AllowDifferentNpcAndForceChange() => setup.SetDifferentNpcAndForceChange(true);
        public GameSetup SetDifferentNpcAndForceChange(bool isAllowed) => setup.Change(() => setup.AllowDifferentNpc = isAllowed);
    }

    private static List<T> AllButNone<T>() where T : struct, Enum => [.. Enum.GetValues<T>().Where(value => !value.Equals(default(T)))];
}
