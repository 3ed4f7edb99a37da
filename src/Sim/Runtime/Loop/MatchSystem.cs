/*
 * Fills the hero spawn points at the start, adds each tick's length to the simulation time, and
 * lets a victory or defeat signal finish the match unless the game has already ended.
 */
namespace Cairnfall.Sim;

/// <summary>Advances the match clock, and is the first listener of victory and defeat.</summary>
public sealed class MatchSystem : TickSystem, ISignalGameVictory, ISignalGameDefeat
{
    public override void OnInit(Frame frame)
    {
        SimLog.Log($"Start simulation with seed: {frame.RuntimeConfig.Seed}");
        LoadHeroSpawnPointsFromFirstModule(frame);
    }

    public override void Update(Frame frame) => frame.Global.simulationTime += frame.DeltaTime;

    public static void LoadHeroSpawnPointsFromFirstModule(Frame frame)
    {
        var spawnPoints = frame.JexAllocateList(frame.Global.heroSpawnPoints, 8);
        frame.Global.heroSpawnPoints = spawnPoints.Ptr;
        // Index 0 is read unchecked, so the map data must hold a module by now.
        var first = frame.JexResolveList(frame.Global.DynamicMapData.modules)[0];
        // Config points are relative to their module: 3 along an axis with an offset of 10 is
        // stored as 13.
        foreach (var point in first.GetModuleConfig(frame).heroSpawnPoints)
            spawnPoints.Add(new SimSpawnPoint { point = point + first.offset });
    }

    public void GameVictory(Frame frame) => TryFinishGame(frame, true);
    public void GameDefeat(Frame frame) => TryFinishGame(frame, false);

    private static void TryFinishGame(Frame frame, bool isWin)
    {
        if (!frame.IsGameEnded)
            FinishGame(frame, isWin);
    }

    /// <summary>Also applies when the finish has already begun: the latest outcome counts.</summary>
    public static void FinishGame(Frame frame, bool isWin)
    {
        // Stored first, because InitializeGameFinish receives this same data by reference.
        frame.Global.finishGameData.isWin = isWin;
        FinishGameSystem.InitializeGameFinish(frame, ref frame.Global.finishGameData);
    }
}
