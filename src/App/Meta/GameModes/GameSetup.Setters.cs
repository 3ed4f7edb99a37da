using Cairnfall.App.Save;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

// Chainable setters. A setup is not changed after its game was made.
public sealed partial class GameSetup
{
    public GameSetup SetDifficulty(Difficulty difficulty) => Change(() => Difficulty = difficulty);
    public GameSetup SetMatchmakingMode(MatchmakingModeId mode) => Change(() => MatchmakingModeId = mode);

    public GameSetup SetGameMode(GameModeId mode) => Change(() => PossibleGameModes = [mode]);
    public GameSetup AllowUseAllGameModes() => Change(() => PossibleGameModes = AllButNone<GameModeId>());

    public GameSetup SetSpecificMap(IReadOnlyList<string> modules) => SetModules(modules, MapType.Defined);
    public GameSetup SetAllowedModules(IReadOnlyList<string> modules) => SetModules(modules, MapType.Random);

    public GameSetup AddPossibleHeroPerk(HeroPerkId perk) => AddPossibleHeroPerks([perk]);
    public GameSetup AddPossibleHeroPerks(IEnumerable<HeroPerkId> perks) => Change(() => PossibleHeroPerks.AddRange(perks));
    public GameSetup AllowUseAllHeroPerks() => Change(() => PossibleHeroPerks = AllButNone<HeroPerkId>());

    public GameSetup AddPossibleWorldPerk(WorldPerkId perk) => AddPossibleWorldPerks([perk]);
    public GameSetup AddPossibleWorldPerks(IEnumerable<WorldPerkId> perks) => Change(() => PossibleWorldPerks.AddRange(perks));
    public GameSetup AllowUseAllWorldPerks() => Change(() => PossibleWorldPerks = AllButNone<WorldPerkId>());

    public GameSetup SetPossibleNpcs(List<NpcId> kinds) => Change(() => PossibleNpcs = kinds);

    /// The value 0 is an enemy too.
    public GameSetup AllowUseAllNpcs() => SetPossibleNpcs([.. Enum.GetValues<NpcId>()]);

    public GameSetup AllowDifferentNpcAndForceChange() => SetDifferentNpcAndForceChange(true);
    public GameSetup SetDifferentNpcAndForceChange(bool isAllowed) => Change(() => AllowDifferentNpc = isAllowed);

    private static List<T> AllButNone<T>() where T : struct, Enum => [.. Enum.GetValues<T>().Where(value => !value.Equals(default(T)))];

    private GameSetup SetModules(IReadOnlyList<string> modules, MapType type)
    {
        ModulesReferences = modules;
        MapType = type;
        return this;
    }

    private GameSetup Change(Action change)
    {
        change();
        return this;
    }
}
