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
        runner = SimRunner.Start(setup);
        show.BeforeUpdate += Advance;
    }

    public static void Start(MatchSetup setup) => _ = new MatchRun(setup);

    /// Also in a pause: whoever ends it must be heard.
    private void Advance()
    {
        runner.Advance(TimeSpan.FromSeconds(Show.Clock.UnscaledDelta));
        if (SimRunner.Default != runner)
            show.BeforeUpdate -= Advance;
    }
}
