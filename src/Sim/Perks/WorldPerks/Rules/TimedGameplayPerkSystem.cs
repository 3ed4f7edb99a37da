using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// The state of the match's time limit. Times are in seconds.
public partial struct TimedGameplayPerkSingleton : ISingletonComponent
{
    /// When the delay or the countdown began; 0 while neither runs.
    public Fixed timeStamp;

    /// The length of the countdown.
    public Fixed timeToCount;

    /// How long the countdown has run.
    public Fixed currentTime;

    /// The length of the delay before the countdown.
    public Fixed timeToStart;

    /// The countdown has begun. It stays set when the countdown stops.
    public FrameBool perkActive;
}

/// The match is lost when its time runs out. Each hero that joins restarts the delay, or the countdown when that runs already.
internal sealed class TimedGameplayPerkSystem : IWorldPerkSystem, IWorldPerkUpdateSystem, IWorldPerkHeroInitialized, IWorldPerkGameOver
{
    public void WorldPerkActivated(Frame frame)
    {
        SimLog.Log("Perks: TimedGameplay perk activated");
        var numbers = frame.CurrentWorldPerkConfig.parameters.At(frame.BaseDifficultyLevel);
        frame.SetSingleton(new TimedGameplayPerkSingleton { timeToCount = numbers[Time], timeToStart = numbers[Delay] });
    }

    public void OnHeroInitialized(Frame frame, EntityHandle entity) =>
        frame.GetSingleton<TimedGameplayPerkSingleton>().timeStamp = frame.NonZeroTime;

    /// The countdown stands still once the match is decided, so it cannot turn a victory into a defeat.
    public void Update(Frame frame)
    {
        ref var limit = ref frame.GetSingleton<TimedGameplayPerkSingleton>();
        if (limit.timeStamp == 0 || frame.Global.finishGameData.finishGameInitialized)
            return;
        if (limit.perkActive)
            CountDown(frame, ref limit);
        else if (frame.Global.simulationTime >= limit.timeStamp + limit.timeToStart)
            StartCountdown(frame, ref limit);
    }

    public void OnGameOver(Frame frame) => frame.GetSingleton<TimedGameplayPerkSingleton>().timeStamp = 0;

    private static void StartCountdown(Frame frame, ref TimedGameplayPerkSingleton limit)
    {
        limit.perkActive = true;
        limit.timeStamp = frame.Global.simulationTime;
        frame.Events.TimedGameplayActivate(EntityHandle.None, limit.timeToCount);
    }

    private static void CountDown(Frame frame, ref TimedGameplayPerkSingleton limit)
    {
        limit.currentTime = frame.Global.simulationTime - limit.timeStamp;
        if (limit.currentTime < limit.timeToCount)
            return;
        limit.timeStamp = 0;
        MatchSystem.FinishGame(frame, isWin: false);
    }
}
