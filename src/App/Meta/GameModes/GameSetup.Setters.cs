using Cairnfall.App.Save;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

// Chainable setters. A setup is not changed after its game was made.
public sealed partial class GameSetup
{
    public GameSetup SetDifficulty(Difficulty difficulty) => Change(() => Difficulty = difficulty);
    public GameSetup SetMatchmakingMode(MatchmakingModeId mode) => Change(() => MatchmakingModeId = mode);

    public GameSetup SetSpecificMap(IReadOnlyList<string> modules) => SetModules(modules, MapType.Defined);

    public GameSetup AddPossibleWorldPerk(WorldPerkId perk) => AddPossibleWorldPerks([perk]);
    public GameSetup AddPossibleWorldPerks(IEnumerable<WorldPerkId> perks) => Change(() => PossibleWorldPerks.AddRange(perks));

    public GameSetup SetPossibleNpcs(List<NpcId> kinds) => Change(() => PossibleNpcs = kinds);

    /// <summary>Allows the value 0 as well, which for NpcId is an enemy and not "none".</summary>
    public GameSetup AllowUseAllNpcs() => SetPossibleNpcs([.. Enum.GetValues<NpcId>()]);

    internal GameSetup SetModules(IReadOnlyList<string> modules, MapType type)
    {
        ModulesReferences = modules;
        MapType = type;
        return this;
    }

    internal GameSetup Change(Action change)
    {
        change();
        return this;
    }
}
