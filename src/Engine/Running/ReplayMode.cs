namespace Cairnfall.Engine;

/// Finds out at once when a match is not a pure function: plays each tick, takes it back and plays it again, now and then
/// with the ticks before it.
internal sealed class ReplayMode : IDisposable
{
    private const int Back = 8;

    /// In ticks; odd, so that it meets every phase of rules that run every second or fourth tick.
    private const int Interval = 31;

    /// The state before a tick, and what came in.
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

        // What is said the second time has been said.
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

    /// Takes so many ticks back and plays them again, up to the tick whose first outcome is given.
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

/// A rule looked at something that is not in the frame, or left something behind that is not.
public sealed class UnrepeatableTickException(int tick, string? difference)
    : Exception($"Tick {tick} went otherwise the second time. {difference}");
