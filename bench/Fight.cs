using System.Diagnostics;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// Two heroes who attack constantly among twenty-five enemies who do the same. No character dies, so the fight goes on.
public static class Fight
{
    private const int Count = 25, WarmUp = 1200, Ticks = 900, Rounds = 10;

    private static readonly NpcId[] kinds = [NpcId.Skeleton, NpcId.SkeletonMage, NpcId.Shield, NpcId.Giant, NpcId.Assassin, NpcId.Sniper];

    public static void Run() => Time("tick", 0.5, () => null);

    internal static void Time(string name, double aim, Func<IExchange?> exchange)
    {
        var best = new double[Ticks];
        Array.Fill(best, double.MaxValue);
        var garbage = 0L;
        for (var round = 0; round < Rounds; round++)
            garbage = Play(best, exchange());
        Console.WriteLine($"{name} {best.Average():0.000} ms {aim}");
        Console.WriteLine($"worst-{name} {best.Max():0.000} ms {aim}");
        Console.WriteLine($"garbage {garbage} bytes 0");
    }

    /// The same fight in every round; each tick keeps its best time, which filters out other load on the machine.
    private static long Play(double[] best, IExchange? exchange)
    {
        var map = new SimulationProceduralMap([new(SimulationAssets.Find<MapModuleConfig>("modules/practice")!)]);
        using var game = new SimGame(new MatchSetup
        {
            Rules = new MatchRules(),
            Assets = SimulationAssets.All,
            Config = new RuntimeConfig { Seed = 7, GameStage = 1, targetPlayerCount = 2, proceduralMap = map },
            PlayerCount = 2,
            LocalPlayers = [new(0), new(1)],
            Exchange = exchange,
        });
        var strike = default(Engine.Input);
        strike.Serialize(new InputData { attackPressed = true });
        game.Callbacks.Subscribe<PollInput>(game, poll => poll.SetInput(strike));
        Enter(game, 0, HeroId.Hunter);
        Enter(game, 1, HeroId.Warrior);
        while (game.VerifiedFrame.Number == 0)
            game.Tick();
        Gather(game.VerifiedFrame);
        for (var tick = 0; tick < WarmUp; tick++)
            game.Tick();
        var warm = GC.GetAllocatedBytesForCurrentThread();
        for (var tick = 0; tick < Ticks; tick++)
        {
            var start = Stopwatch.GetTimestamp();
            game.Tick();
            best[tick] = Math.Min(best[tick], Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return GC.GetAllocatedBytesForCurrentThread() - warm;
    }

    internal static void Enter(SimGame game, int player, HeroId hero) => game.SendPlayerData(new PlayerSlot(player), new RuntimePlayer
    {
        heroSetup = new HeroSetup { playerId = $"{player}", heroId = hero, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")) },
    });

    internal static void Gather(Frame frame)
    {
        var middle = new FixedVec3(0, 0, 37) + frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, 0).offset;
        var side = 1;
        foreach (var (_, _, place) in frame.Each<Hero, SimTransform>())
            place.Value.Position = middle + new FixedVec3(side -= 2, 0, 0);
        for (var i = 0; i < Count; i++)
        {
            NpcFactory.CreateNpc(
                frame, kinds[i % kinds.Length], false, middle + new FixedVec3(2 * (i % 13) - 12, 0, i < 13 ? 5 : -6), FixedQuat.Identity,
                new() { isAggressive = true, aggroTriggerId = -1 }, forcedLevel: 1);
        }
        foreach (var living in frame.FilterAlive<LivingObject>())
            living.Value.Initialize(frame, 1_000_000);
    }
}
