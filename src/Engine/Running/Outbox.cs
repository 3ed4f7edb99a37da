namespace Cairnfall.Engine;

/// What a local player has sent and no tick has taken yet. A tick takes one record and one command.
internal sealed class Outbox
{
    private readonly Queue<byte[]> records = new();
    private readonly List<(byte[] Bytes, bool RunsInPause)> commands = [];

    public void Add(PlayerRecord record) => records.Enqueue(record.ToByteArray());
    public void Add(byte[] command, bool runsInPause) => commands.Add((command, runsInPause));

    /// In a pause most things wait for the resume: nobody would answer them.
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
