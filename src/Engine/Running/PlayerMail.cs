namespace Cairnfall.Engine;

/// The records and commands that players sent, by tick of arrival. It is kept outside the frames, so a tick that is simulated again
/// sees the same ones.
public sealed class PlayerMail
{
    private readonly record struct Arrival(int Tick, PlayerSlot Player, PlayerRecord Record);

    private readonly List<Arrival> records = [];
    private readonly Dictionary<(int Tick, PlayerSlot Player), PlayerCommand> commands = [];

    internal void Add(int tick, PlayerSlot player, PlayerRecord record) => records.Add(new Arrival(tick, player, record));
    internal void Add(int tick, PlayerSlot player, PlayerCommand command) => commands.Add((tick, player), command);

    internal PlayerCommand? FindCommand(int tick, PlayerSlot player) => commands.GetValueOrDefault((tick, player));

    internal bool HasRecord(int tick, PlayerSlot player)
    {
        foreach (var arrival in records)
        {
            if (arrival.Tick == tick && arrival.Player == player)
                return true;
        }
        return false;
    }

    /// The latest record that had arrived by that tick.
    internal PlayerRecord? FindRecord(int tick, PlayerSlot player)
    {
        Arrival latest = default;
        foreach (var arrival in records)
        {
            if (arrival.Player == player && arrival.Tick <= tick && arrival.Tick > latest.Tick)
                latest = arrival;
        }
        return latest.Record;
    }

    /// Commands are over with their tick, so only the records are kept.
    internal void Save(Stream stream)
    {
        Write(stream, records.Count);
        foreach (var (tick, player, record) in records)
        {
            var bytes = record.ToByteArray();
            Write(stream, tick);
            Write(stream, player.Index);
            Write(stream, bytes.Length);
            stream.Write(bytes);
        }
    }

    internal void Load(Stream stream, Func<PlayerRecord> create)
    {
        var loaded = new List<Arrival>();
        for (var left = Read(stream); left > 0; left--)
            loaded.Add(new Arrival(Read(stream), new PlayerSlot(Read(stream)), create().From(Read(stream, Read(stream)))));
        records.Clear();
        records.AddRange(loaded);
        commands.Clear();
    }

    private static void Write(Stream stream, int value) => stream.Write(BitConverter.GetBytes(value));
    private static int Read(Stream stream) => BitConverter.ToInt32(Read(stream, sizeof(int)));

    private static byte[] Read(Stream stream, int length)
    {
        if (length is < 0 or > SimBitStream.Capacity)
            throw new UnreadableStreamException($"a record of {length} bytes");
        var bytes = new byte[length];
        if (stream.ReadAtLeast(bytes, length, false) < length)
            throw new UnreadableStreamException("a record ends too early");
        return bytes;
    }
}
