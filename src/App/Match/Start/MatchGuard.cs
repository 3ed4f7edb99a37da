using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Debug check that views never write to the match: hashes the frame before the view update and compares it before the next tick.
public sealed class MatchGuard
{
    private readonly SimGame game;
    private ulong? hash;

    public MatchGuard(SimGame game)
    {
        this.game = game;
        // Subscribers to the base callback run before those of a specific one, so the hash is taken before any view runs.
        SimRunner.Callbacks.Subscribe<SimCallback>(this, Remember);
    }

    public void Compare()
    {
        if (hash is { } expected && game.PredictedFrame.Hash() != expected)
            Show.Log.Error($"Code that may only read the match has changed it after tick {game.PredictedFrame.Number}.");
        hash = null;
    }

    private void Remember(SimCallback callback)
    {
        if (callback is GameViewUpdated)
            hash = game.PredictedFrame.Hash();
        else if (callback is GameDestroyed)
            SimRunner.Callbacks.Unsubscribe(this);
    }
}
