/*
 * Limits a client's rate by refilling two balances for the time since the last call, then charging
 * one message and its length.
 */
namespace Cairnfall.Rooms;

/// <summary>Token buckets for the messages and bytes that one client may send.</summary>
internal sealed class Allowance(TimeSpan filledAt)
{
    private const double MostMessages = Limits.MessagesPerSecond * Limits.BurstSeconds;
    private const double MostBytes = Limits.BytesPerSecond * Limits.BurstSeconds;

    private double messages = MostMessages, bytes = MostBytes;

    public bool TrySpend(int length, TimeSpan now)
    {
        var seconds = (now - filledAt).TotalSeconds;
        filledAt = now;
        // The cap comes before the charge, so a long silence saves up one burst at most. A refused
        // message is charged too.
        messages = Math.Min(messages + seconds * Limits.MessagesPerSecond, MostMessages) - 1;
        bytes = Math.Min(bytes + seconds * Limits.BytesPerSecond, MostBytes) - length;
        return messages >= 0 && bytes >= 0;
    }
}
