namespace Cairnfall.Engine;

/// <summary>Detects nondeterminism: runs each tick, rolls it back and runs it again, sometimes together with the ticks before it.</summary>
internal sealed class ReplayMode : IDisposable
{
    private const int Back = 8;

    /// <summary>In ticks; odd, so that it meets every phase of rules that run every second or fourth tick.</summary>
    private const int Interval = 31;

    /// <summary>The state before a tick, and its input.</summary>
    private struct Moment
    {
        public Frame? Before;
        public PlayerInputs Words;
    }

    private readonly Moment[] moments = new Moment[Back];

    public void Tick(Frame frame, in PlayerInputs words)
    {
        ref var moment = ref MomentOf(frame.Number + 1);
        moment.Before ??= new Frame(frame.Match);
        moment.Before.CopyFrom(frame);
        moment.Words = words;

        frame.Tick(words);
        using var first = new Frame(frame.Match);
        first.CopyFrom(frame);

        // The repeats' log lines are duplicates; discard them.
        using var unheard = new LogLines(LogLevel.Error);
        Again(frame, 1, first);
        if (frame.Number % Interval == 0 && MomentOf(frame.Number + 1).Before != null)
            Again(frame, Back, first);
    }

    public void Dispose()
    {
        foreach (var moment in moments)
            moment.Before?.Dispose();
    }

    /// <summary>Rolls back `ticks` ticks and replays them up to the tick of `first`, comparing each result.</summary>
    private void Again(Frame frame, int ticks, Frame first)
    {
        frame.CopyFrom(MomentOf(first.Number - ticks + 1).Before!);
        while (frame.Number < first.Number)
        {
            frame.Tick(MomentOf(frame.Number + 1).Words);
            var expected = frame.Number == first.Number ? first : MomentOf(frame.Number + 1).Before!;
            if (frame.Hash() != expected.Hash())
                throw new UnrepeatableTickException(frame.Number, expected.FirstDifference(frame));
        }
    }

    private ref Moment MomentOf(int tick) => ref moments[tick % Back];
}

/// <summary>A replayed tick gave another result: a rule read or wrote state outside the frame.</summary>
public sealed class UnrepeatableTickException(int tick, string? difference)
    : Exception($"Tick {tick} went otherwise the second time. {difference}");
