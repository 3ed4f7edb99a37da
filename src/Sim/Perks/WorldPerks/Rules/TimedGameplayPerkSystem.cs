using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The state of the match's time limit. Times are in seconds.</summary>
public partial struct TimedGameplayPerkSingleton : ISingletonComponent
{
    /// <summary>When the delay or the countdown began; 0 while neither runs.</summary>
    public Fixed timeStamp;

    /// <summary>The length of the countdown.</summary>
    public Fixed timeToCount;

    /// <summary>How long the countdown has run.</summary>
    public Fixed currentTime;

    /// <summary>The length of the delay before the countdown.</summary>
    public Fixed timeToStart;

    /// <summary>The countdown has begun. It stays set when the countdown stops.</summary>
    public FrameBool perkActive;
}

/// <summary>The match is lost when its time runs out. Each hero that joins restarts the delay, or the countdown once it runs.</summary>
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

    /// <summary>The countdown stands still once the match is decided, so it cannot turn a victory into a defeat.</summary>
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
