using Cairnfall.App.Meta;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// Chooses the modules of a match's map.
public interface IMapBuilder
{
    /// With useMemory, modules that were played less often are preferred.
    IReadOnlyList<string> Build(GameSetup gameSetup, bool useMemory);
}

public sealed class BossFightMapBuilder() : AbstractMapBuilder(GameModeId.BossFightMode);

public sealed class WaveFightMapBuilder() : AbstractMapBuilder(GameModeId.WavesOfEnemiesMode);

public sealed class KillXEnemiesMapBuilder() : AbstractMapBuilder(GameModeId.KillXEnemiesMode);

public sealed class InfiniteRoguelikeMapBuilder() : AbstractMapBuilder(GameModeId.InfiniteRoguelikeMode);

public sealed class CaptureObjectiveMapBuilder() : AbstractMapBuilder(GameModeId.CaptureTheObjectiveMode)
{
    protected override List<string> Arrange(List<string> standard, List<string> special) => MixModules(standard, special);

    /// Standard and capture modules alternate, each list from its end.
    private static List<string> MixModules(List<string> standard, List<string> capture)
        => [.. standard.Zip(capture).Reverse().SelectMany(pair => new[] { pair.First, pair.Second })];
}
