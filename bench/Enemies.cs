/*
 * Times the enemies' own systems apart from the rest of the tick. Run plays ten equal rounds, each
 * on a new instance, and keeps the fastest round for each tick after the warm-up. The class is
 * also the rules of its match: CreateSystems puts a Clock before and after each system in Theirs,
 * and these call Start and Stop. Fight clears spent before a tick and files it in own afterwards,
 * beside the full time in whole.
 */
using System.Diagnostics;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>25 enemies of 6 kinds around an idle hero: the cost per tick of their AI, senses and attacks, and of the whole tick.</summary>
public sealed class Enemies : MatchRules
{
    /// <summary>
    /// The warm-up is part of Ticks, so 1500 - 1200 = 300 ticks are reported.
    /// </summary>
    private const int Count = 25, Ticks = 1500, WarmUp = 1200, Rounds = 10;

    private static readonly NpcId[] Kinds = [NpcId.Skeleton, NpcId.SkeletonMage, NpcId.Shield, NpcId.Giant, NpcId.Assassin, NpcId.Sniper];
    private static readonly Type[] Theirs =
        [typeof(AiSystem), typeof(ExternalAiSensorsSystem), typeof(HfsmUpdateSystem), typeof(AllNpcsSystem)];

    /// <summary>
    /// Warm-up ticks are stored too, so an index is a tick number. The capacity matters: a list
    /// that grew in Add would show up as garbage.
    /// </summary>
    private readonly List<double> own = new(Ticks), whole = new(Ticks);
    private long started;
    private double spent;
    private long garbage;

    public static void Run()
    {
        var assets = GameContent.Load(FindContent());
        var rounds = Enumerable.Range(0, Rounds).Select(_ => new Enemies().Fight(assets)).ToList();
        var own = Enumerable.Range(WarmUp, Ticks - WarmUp).Select(tick => rounds.Min(round => round.own[tick])).ToList();
        var whole = Enumerable.Range(WarmUp, Ticks - WarmUp).Select(tick => rounds.Min(round => round.whole[tick])).ToList();
        Console.WriteLine($"enemies-mean-tick {own.Average():0.0000} ms 0.05");
        Console.WriteLine($"enemies-worst-tick {own.Max():0.0000} ms 0.15");
        // Total bytes over the 300 reported ticks, from the round that allocated least.
        Console.WriteLine($"enemies-garbage {rounds.Min(round => round.garbage)} bytes 0");
        Console.WriteLine($"enemies-with-everything-mean {whole.Average():0.0000} ms 0.5");
        Console.WriteLine($"enemies-with-everything-worst {whole.Max():0.0000} ms 0.5");
    }

    /// <summary>
    /// The exact type decides, so a subclass of a listed system would go untimed. A, AiSystem, B
    /// becomes A, Clock, AiSystem, Clock, B.
    /// </summary>
    public override SimSystem[] CreateSystems(MatchConfig config) =>
    [
        .. base.CreateSystems(config).SelectMany(system =>
            Theirs.Contains(system.GetType()) ? [new Clock(Start), system, new Clock(Stop)] : new[] { system }),
    ];

    private Enemies Fight(AssetDatabase assets)
    {
        var map = new SimulationProceduralMap([new(assets.Find<MapModuleConfig>("modules/practice")!)]);
        using var game = new SimGame(new MatchSetup
        {
            Rules = this, Assets = assets, Config = new RuntimeConfig { Seed = 7, GameStage = 1, proceduralMap = map },
        });
        Gather(game.VerifiedFrame);
        for (var tick = 0; tick < Ticks; tick++)
        {
            spent = 0;
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            game.Tick();
            whole.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            own.Add(spent);
            garbage += tick >= WarmUp ? GC.GetAllocatedBytesForCurrentThread() - before : 0;
        }
        return this;
    }

    private static void Gather(Frame frame)
    {
        var middle = new FixedVec3(0, 0, 37) + frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, 0).offset;
        var hero = HeroFactory.CreateHero(
            frame, new() { heroId = HeroId.Hunter, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")) });
        frame.Get<SimTransform>(hero).Position = middle;
        frame.Get<LivingObject>(hero).Initialize(frame, 1_000_000);
        for (var i = 0; i < Count; i++)
        {
            // The first 13 stand at x -12 to 12, the other 12 behind the hero at x -12 to 10.
            NpcFactory.CreateNpc(
                frame, Kinds[i % Kinds.Length], false, middle + new FixedVec3(2 * (i % 13) - 12, 0, i < 13 ? 5 : -6), FixedQuat.Identity,
                new() { isAggressive = true, aggroTriggerId = -1 }, forcedLevel: 1);
        }
    }

    private void Start() => started = Stopwatch.GetTimestamp();

    /// <summary>
    /// Adds up, because several systems are timed in one tick. Pairs never nest, so one start time
    /// is enough.
    /// </summary>
    private void Stop() => spent += Stopwatch.GetElapsedTime(started).TotalMilliseconds;

    /// <summary>
    /// Climbs from the program's folder; it or one of its ancestors must hold content/README.md.
    /// </summary>
    private static string FindContent()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "content", "README.md")))
            folder = folder.Parent!;
        return Path.Combine(folder.FullName, "content");
    }

    private sealed class Clock(Action tell) : TickSystem
    {
        public override void Update(Frame frame) => tell();
    }
}
