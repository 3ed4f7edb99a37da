namespace Cairnfall.Engine;

/// <summary>The ticks simulated ahead of the other players' turns. When those arrive, the ticks are rolled back and replayed.</summary>
internal sealed class Prediction(Frame verified, PlayerSlot[] own)
{
    public const int Longest = SimGame.LongestPrediction;

    private readonly PlayerInputs[] words = new PlayerInputs[Longest + 1];
    private PlayerInputs expected;
    private bool isOutdated;

    public Frame Frame { get; } = new(verified.Match) { IsVerified = false };

    /// <summary>Stores a local player's input for a predicted tick.</summary>
    public void Remember(int tick, PlayerSlot player, Input word) => words[tick % words.Length][player.Index] = word;

    /// <summary>Called when another tick is verified. Remote players are predicted to repeat their last repeatable input.</summary>
    public void Correct(in PlayerTurns turns)
    {
        isOutdated = true;
        for (var player = 0; player < Input.MAX_COUNT; player++)
        {
            if (turns[player].IsRepeatable || turns[player].HasLeft)
                expected[player] = turns[player].Word;
        }
    }

    public void PlayUpTo(int tick)
    {
        if (isOutdated)
            Frame.CopyFrom(verified);
        isOutdated = false;
        Log.Sink?.IsPredicting = true;
        while (Frame.Number < tick)
        {
            var all = expected;
            foreach (var player in own)
                all[player.Index] = words[(Frame.Number + 1) % words.Length][player.Index];
            Frame.Tick(all);
        }
        Log.Sink?.IsPredicting = false;
    }
}
