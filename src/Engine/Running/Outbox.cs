namespace Cairnfall.Engine;

/// <summary>A local player's records and commands that wait for a tick. A tick takes one of each.</summary>
internal sealed class Outbox
{
    private readonly Queue<byte[]> records = new();
    private readonly List<(byte[] Bytes, bool RunsInPause)> commands = [];

    public void Add(PlayerRecord record) => records.Enqueue(record.ToByteArray());
    public void Add(byte[] command, bool runsInPause) => commands.Add((command, runsInPause));

    /// <summary>In a pause only commands with RunsInPause are sent: others would be predicted in a tick that does not run them.</summary>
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
