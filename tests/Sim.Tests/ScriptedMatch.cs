namespace Cairnfall.Sim.Tests;

/// <summary>Base of fixtures: a match in replay mode. A test's actions run as a system of the next tick, after all others.</summary>
internal abstract class ScriptedMatch : MatchRules, IDisposable
{
    private readonly Dictionary<int, Action<Frame>> script = [];

    public SimGame Game { get; private set; } = null!;
    public Frame Frame => Game.VerifiedFrame;

    /// <summary>Bytes that the counted rules allocated in the last tick.</summary>
    public long Garbage { get; private set; }

    /// <summary>Bytes that the counted rules have allocated since the match began.</summary>
    public long GarbageSoFar { get; private set; }

    /// <summary>The rules of the match, in the order of the tick.</summary>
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

    /// <summary>Collects these events from now on, each as the text that `tell` returns.</summary>
    public List<string> Hear<T>(Func<T, string> tell) where T : SimEvent
    {
        var heard = new List<string>();
        Game.Events.Subscribe<T>(this, said => heard.Add(tell(said)));
        return heard;
    }

    public void Dispose() => Game.Dispose();

    /// <summary>Counts allocations only in a tick's first run; in the repeat, replay mode captures the log.</summary>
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

/// <summary>Runs a lambda in each tick.</summary>
internal sealed class Rule(Action<Frame> update) : TickSystem
{
    public override void Update(Frame frame) => update(frame);
}
