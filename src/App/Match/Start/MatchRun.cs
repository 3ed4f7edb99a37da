using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Moves the running match on, in the one step of a picture that belongs to it and nowhere else.
public sealed class MatchRun
{
    private readonly Show show = Show.Current;
    private readonly SimRunner runner;
    private readonly MatchGuard? guard;

    private MatchRun(MatchSetup setup, bool isWatched)
    {
        Engine.Log.Sink = new MatchLog();
        SimRunner.Events.IsGone = SimRunner.Callbacks.IsGone = static listener => listener is IEnds { IsDestroyed: true };
        runner = SimRunner.Start(setup);
        guard = isWatched ? new MatchGuard(runner.Game) : null;
        show.BeforeUpdate += Advance;
    }

    /// Watched: whoever only draws the match and changes it is found out.
    public static void Start(MatchSetup setup, bool isWatched = false) => _ = new MatchRun(setup, isWatched);

    /// Also in a pause: whoever ends it must be heard.
    private void Advance()
    {
        guard?.Compare();
        runner.Advance(TimeSpan.FromSeconds(Show.Clock.UnscaledDelta));
        if (SimRunner.Default == runner)
            return;
        show.BeforeUpdate -= Advance;
        Engine.Log.Sink = null;
    }

    /// What goes wrong in the match stands in the one log that people read.
    private sealed class MatchLog() : LogSink(LogLevel.Warning)
    {
        public override void Write(LogLevel level, string line)
        {
            if (level == LogLevel.Error)
                Show.Log.Error(line);
            else
                Show.Log.Warning(line);
        }
    }
}
