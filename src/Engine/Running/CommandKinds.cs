/*
 * Writes a command's index before its own data, so that reading can create the right kind and let
 * it fill itself.
 */
namespace Cairnfall.Engine;

/// <summary>Serialises commands. Each kind is identified by its index in the list.</summary>
internal sealed class CommandKinds(Func<PlayerCommand>[] kinds)
{
    private readonly Type[] types = [.. kinds.Select(create => create().GetType())];

    public byte[] Write(PlayerCommand command)
    {
        var kind = Array.IndexOf(types, command.GetType());
        // The type must match exactly: an unlisted subclass of a listed kind is refused too.
        if (kind < 0)
            throw new ArgumentException($"{command.GetType().Name} is no command of this match", nameof(command));
        var stream = new SimBitStream();
        stream.Serialize(ref kind);
        command.Serialize(stream);
        return stream.ToArray();
    }

    public PlayerCommand Read(byte[] bytes)
    {
        var stream = new SimBitStream(bytes);
        var kind = 0;
        stream.Serialize(ref kind);
        // As uint, a negative index becomes huge, so one comparison rejects both ends; Inbox
        // catches this and drops the command.
        if ((uint)kind >= (uint)kinds.Length)
            throw new UnreadableStreamException($"command {kind} of {kinds.Length}");
        var command = kinds[kind]();
        command.Serialize(stream);
        return command;
    }
}
