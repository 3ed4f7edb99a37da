namespace Cairnfall.Engine;

/// A local player's records and commands that wait for a tick. A tick takes one of each.
internal sealed class Outbox
{
    private readonly Queue<byte[]> records = new();
    private readonly List<(byte[] Bytes, bool RunsInPause)> commands = [];

    public void Add(PlayerRecord record) => records.Enqueue(record.ToByteArray());
    public void Add(byte[] command, bool runsInPause) => commands.Add((command, runsInPause));

    /// In a pause only commands with RunsInPause are sent, so that the others are not predicted in a tick that will not run them.
    public void Fill(ref PlayerTurn turn, bool isPaused)
    {
        if (!isPaused && records.TryDequeue(out var record))
            turn.Record = record;
        for (var i = 0; i < commands.Count; i++)
        {
            if (isPaused && !commands[i].RunsInPause)
                continue;
            turn.Command = commands[i].Bytes;
            commands.RemoveAt(i);
            return;
        }
    }
}
