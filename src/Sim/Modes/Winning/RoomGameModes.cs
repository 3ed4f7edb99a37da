namespace Cairnfall.Sim;

// Modes that look at nothing but rooms and heroes.

/// <summary>Won when the last room is finished, lost when all heroes are dead. Only the map makes it a boss fight.</summary>
public class BossFightGameMode : IGameModeSystem
{
    public bool CheckVictoryCondition(Frame frame) => frame.IsModuleCompleted(frame.RuntimeConfig.proceduralMap.ModulesCount - 1);

    public bool CheckDefeatCondition(Frame frame) => FinishGameSystem.CheckIfAllHeroesDied(frame);
}

/// <summary>Won and lost like a boss fight.</summary>
public sealed class WavesOfEnemiesGameMode : BossFightGameMode;

/// <summary>Ends when the heroes fall, and is won if they came past the first fight.</summary>
public sealed class InfiniteRoguelikeGameMode : IGameModeSystem
{
    private const int FirstFight = 1;

    /// <summary>Whether the current match is an endless run past its first fight. It is won, however it ends.</summary>
    public static bool IsSafe(Frame frame) =>
        frame.RuntimeConfig.CurrentGameMode == GameModeId.InfiniteRoguelikeMode && CheckFirstModuleCompleted(frame);

    public bool CheckVictoryCondition(Frame frame) =>
        (FinishGameSystem.CheckIfAllHeroesDied(frame) && CheckFirstModuleCompleted(frame)) || CheckLastModuleCompleted(frame);

    public bool CheckDefeatCondition(Frame frame) => FinishGameSystem.CheckIfAllHeroesDied(frame) && !CheckFirstModuleCompleted(frame);

    private static bool CheckFirstModuleCompleted(Frame frame) => frame.IsModuleCompleted(FirstFight);

    private static bool CheckLastModuleCompleted(Frame frame) =>
        frame.IsModuleCompleted(frame.RuntimeConfig.proceduralMap.ModulesCount - 1);
}

public static class CompletedModules
{
    /// <summary>True when all rooms of the module are won, or when it has none.</summary>
    public static bool IsModuleCompleted(this Frame frame, int moduleIndex)
    {
        foreach (var area in frame.JexResolveDictionary(frame.Global.lockedAreas))
        {
            if (area.Value.globalModuleIndex == moduleIndex && area.Value.state != LockedAreaState.Finished)
                return false;
        }
        return true;
    }
}
