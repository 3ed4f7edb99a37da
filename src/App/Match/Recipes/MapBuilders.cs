using Cairnfall.App.Meta;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>Chooses the modules of a match's map.</summary>
public interface IMapBuilder
{
    /// <summary>With useMemory, modules that were played less often are preferred.</summary>
    IReadOnlyList<string> Build(GameSetup gameSetup, bool useMemory);
}

public sealed class BossFightMapBuilder() : AbstractMapBuilder(GameModeId.BossFightMode);

public sealed class WaveFightMapBuilder() : AbstractMapBuilder(GameModeId.WavesOfEnemiesMode);

public sealed class KillXEnemiesMapBuilder() : AbstractMapBuilder(GameModeId.KillXEnemiesMode);

public sealed class InfiniteRoguelikeMapBuilder() : AbstractMapBuilder(GameModeId.InfiniteRoguelikeMode);

public sealed class CaptureObjectiveMapBuilder() : AbstractMapBuilder(GameModeId.CaptureTheObjectiveMode)
{
    protected override List<string> Arrange(List<string> standard, List<string> special) => MixModules(standard, special);

    /// <summary>Standard and capture modules alternate, each list from its end.</summary>
    private static List<string> MixModules(List<string> standard, List<string> capture)
        => [.. standard.Zip(capture).Reverse().SelectMany(pair => new[] { pair.First, pair.Second })];
}
