using Cairnfall.Engine;

namespace Cairnfall.Bench;

public interface ISignalPing : ISignal
{
    void Ping(Frame frame, ref Few few);
}

/// <summary>A signal with 17 listeners, compared with a loop that calls them.</summary>
public static class Signal
{
    public static void Run()
    {
        var listeners = Enumerable.Range(0, 17).Select(_ => new Listener()).ToArray();
        using var frame = Frames.Make([.. listeners]);
        var few = new Few();
        ISignalPing[] plain = listeners;
        Measure.Compare("signal", 1000, 3, () => frame.Signals.Ping(ref few), () =>
        {
            foreach (var listener in plain)
                listener.Ping(frame, ref few);
        });
    }

    private sealed class Listener : SignalOnlySystem, ISignalPing
    {
        public void Ping(Frame frame, ref Few few) => few.number++;
    }
}
