using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// Moves the running match on, in the one step of a picture that belongs to it and nowhere else.
public sealed class MatchRun
{
    private readonly Show show = Show.Current;
    private readonly SimRunner runner;

    private MatchRun(MatchSetup setup)
    {
        Engine.Log.Sink = new MatchLog();
        runner = SimRunner.Start(setup);
        show.BeforeUpdate += Advance;
    }

    public static void Start(MatchSetup setup) => _ = new MatchRun(setup);

    /// Also in a pause: whoever ends it must be heard.
    private void Advance()
    {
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
