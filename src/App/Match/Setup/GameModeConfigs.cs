using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

public interface IGameModeConfig
{
    IReadOnlyList<WorldPerkId> PossibleWorldPerks { get; }
    IReadOnlyList<HeroPerkId> PossibleHeroPerks { get; }
}

/// The perks that a game mode allows; by default all.
public abstract class BaseGameModeConfig : AbstractConfig, IGameModeConfig
{
    public List<WorldPerkId> possibleWorldPerks = [.. Enum.GetValues<WorldPerkId>()];
    public List<HeroPerkId> possibleHeroPerks = [.. Enum.GetValues<HeroPerkId>()];

    public IReadOnlyList<WorldPerkId> PossibleWorldPerks => possibleWorldPerks;
    public IReadOnlyList<HeroPerkId> PossibleHeroPerks => possibleHeroPerks;
}

public sealed class BossFightGameModeConfig : BaseGameModeConfig;
public sealed class WaveFightGameModeConfig : BaseGameModeConfig;
public sealed class KillXEnemiesGameModeConfig : BaseGameModeConfig;
public sealed class CaptureObjectiveGameModeConfig : BaseGameModeConfig;
public sealed class InfiniteRoguelikeGameModeConfig : BaseGameModeConfig;
