namespace Cairnfall.Engine;

/// The commands that a match knows. On the way each is named by its place here.
public sealed class CommandKinds
{
    private readonly List<(Type Type, Func<PlayerCommand> Create)> kinds = [];

    public CommandKinds Add<T>() where T : PlayerCommand, new()
    {
        kinds.Add((typeof(T), static () => new T()));
        return this;
    }

    internal byte[] Write(PlayerCommand command)
    {
        var kind = kinds.FindIndex(known => known.Type == command.GetType());
        if (kind < 0)
            throw new ArgumentException($"{command.GetType().Name} is no command of this match", nameof(command));
        var stream = new SimBitStream();
        stream.Serialize(ref kind);
        command.Serialize(stream);
        return stream.ToArray();
    }

    internal PlayerCommand Read(byte[] bytes)
    {
        var stream = new SimBitStream(bytes);
        var kind = 0;
        stream.Serialize(ref kind);
        if ((uint)kind >= (uint)kinds.Count)
            throw new UnreadableStreamException($"command {kind} of {kinds.Count}");
        var command = kinds[kind].Create();
        command.Serialize(stream);
        return command;
    }
}
