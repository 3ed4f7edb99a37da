using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Views read the match and never write. This finds those that do: from the first view of a picture until the next tick,
/// the match stays as it is.
public sealed class MatchGuard
{
    private readonly SimGame game;
    private ulong? hash;

    public MatchGuard(SimGame game)
    {
        this.game = game;
        // Listeners of all callbacks are told before those of one.
        SimRunner.Callbacks.Subscribe<SimCallback>(this, Remember);
    }

    public void Compare()
    {
        if (hash is { } expected && game.PredictedFrame.Hash() != expected)
            Show.Log.Error($"Somebody who only looks at the match has changed it after tick {game.PredictedFrame.Number}.");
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
