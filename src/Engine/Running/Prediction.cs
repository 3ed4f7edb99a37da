namespace Cairnfall.Engine;

/// The ticks that this machine plays before the turns of the others are here. When they are, these ticks are taken back
/// and played again.
internal sealed class Prediction(Frame verified, PlayerSlot[] own)
{
    /// In ticks. Who is further ahead waits.
    public const int Longest = 30;

    private readonly PlayerInputs[] words = new PlayerInputs[Longest + 1];
    private PlayerInputs expected;
    private bool isOutdated;

    public Frame Frame { get; } = new(verified.Match) { IsVerified = false };

    /// What a local player does in a tick to come.
    public void Remember(int tick, PlayerSlot player, Input word) => words[tick % words.Length][player.Index] = word;

    /// A further tick is final. The others are expected to go on as they did in it, where that makes sense.
    public void Correct(in PlayerTurns turns)
    {
        isOutdated = true;
        for (var player = 0; player < Input.MAX_COUNT; player++)
            expected[player] = turns[player].IsRepeatable ? turns[player].Word : default;
    }

    public void PlayUpTo(int tick)
    {
        if (isOutdated)
            Frame.CopyFrom(verified);
        isOutdated = false;
        while (Frame.Number < tick)
        {
            var all = expected;
            foreach (var player in own)
                all[player.Index] = words[(Frame.Number + 1) % words.Length][player.Index];
            Frame.Tick(all);
        }
    }
}
