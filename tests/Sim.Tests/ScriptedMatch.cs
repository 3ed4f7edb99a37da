namespace Cairnfall.Sim.Tests;

/// Base of fixtures: a match in replay mode. A test's actions run as a system of the next tick, after all others.
internal abstract class ScriptedMatch : MatchRules, IDisposable
{
    private readonly Dictionary<int, Action<Frame>> script = [];

    public SimGame Game { get; private set; } = null!;
    public Frame Frame => Game.VerifiedFrame;

    /// Bytes that the counted rules allocated in the last tick, and since the match began.
    public long Garbage { get; private set; }
    public long GarbageSoFar { get; private set; }

    /// The rules of the match, in the order of the tick.
    protected abstract SimSystem[] Rules { get; }

    public sealed override SimSystem[] CreateSystems(MatchConfig config) =>
        [.. Rules, new Rule(frame => script.GetValueOrDefault(frame.Number)?.Invoke(frame))];

    public void Do(Action<Frame> act)
    {
        script[Frame.Number + 1] = act;
        Game.Tick();
    }

    public T Do<T>(Func<Frame, T> act)
    {
        var result = default(T)!;
        Do(frame => { result = act(frame); });
        return result;
    }

    public void Wait(int ticks)
    {
        for (var i = 0; i < ticks; i++)
            Game.Tick();
    }

    /// Collects these events from now on, each as the text that `tell` returns.
    public List<string> Hear<T>(Func<T, string> tell) where T : SimEvent
    {
        var heard = new List<string>();
        Game.Events.Subscribe<T>(this, said => heard.Add(tell(said)));
        return heard;
    }

    public void Dispose() => Game.Dispose();

    /// Counts allocations only in a tick's first run; in the repeat, replay mode captures the log.
    protected SimSystem[] Counted(SimSystem[] rules)
    {
        var (tick, before) = (0, 0L);
        return
        [
            new Rule(_ => before = GC.GetAllocatedBytesForCurrentThread()),
            .. rules,
            new Rule(frame =>
            {
                if (frame.Number <= tick)
                    return;
                tick = frame.Number;
                Garbage = GC.GetAllocatedBytesForCurrentThread() - before;
                GarbageSoFar += Garbage;
            }),
        ];
    }

    protected void Begin(RuntimeConfig config, AssetDatabase assets) =>
        Game = new SimGame(new MatchSetup { Rules = this, Config = config, Assets = assets, ReplayMode = true });
}

/// A rule in one line.
internal sealed class Rule(Action<Frame> update) : TickSystem
{
    public override void Update(Frame frame) => update(frame);
}
