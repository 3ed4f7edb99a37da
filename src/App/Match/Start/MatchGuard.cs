using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>
/// Debug check that only ticks write to the match: hashes the frame before the view update, and compares it at the end of the drawn
/// frame and before the next tick.
/// </summary>
public sealed class MatchGuard
{
    public const string Complaint = "Code that may only read the match has changed it";

    private readonly SimGame game;
    private ulong? hash;

    public MatchGuard(SimGame game)
    {
        this.game = game;
        // Subscribers to the base callback run before those of a specific one, so the hash is taken before any view runs.
        SimRunner.Callbacks.Subscribe<SimCallback>(this, Remember);
    }

    /// <summary>Finds writes by views, routines, tweens and drawing.</summary>
    public void CompareAfterFrame()
    {
        if (HasChanged())
            Show.Log.Error($"{Complaint} after tick {game.PredictedFrame.Number}.");
    }

    /// <summary>Finds writes by scene changes and input handlers, and those of a test that sets up its case.</summary>
    public void CompareBeforeTick()
    {
        if (HasChanged())
            Show.Log.Error($"The match was changed between two frames, after tick {game.PredictedFrame.Number}.");
        hash = null;
    }

    private bool HasChanged()
    {
        if (hash is not { } expected)
            return false;
        hash = game.PredictedFrame.Hash();
        return hash != expected;
    }

    private void Remember(SimCallback callback)
    {
        if (callback is GameViewUpdated)
            hash = game.PredictedFrame.Hash();
        else if (callback is GameDestroyed)
            SimRunner.Callbacks.Unsubscribe(this);
    }
}
