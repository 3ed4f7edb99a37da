/*
 * Forwards a room's events to its plugin once TryStart has succeeded, and drops them while there
 * is no plugin. The first exception, from the factory or an event, stops the forwarding and closes
 * the members' connections.
 */
using Cairnfall.Engine;

namespace Cairnfall.Rooms;

/// <summary>Stands between a room and its plugin, if any. A plugin that throws ends its own room, not the server or the program.</summary>
internal sealed class GuardedPlugin(HostedRoom room) : IRoomPlugin
{
    private IRoomPlugin? plugin;

    public bool TryStart(Func<IPluginRoom, IRoomPlugin> factory)
    {
        try
        {
            plugin = factory(room);
        }
        catch (Exception error)
        {
            Fail(error);
        }
        return plugin is not null;
    }

    public void OnEntered(int player) => Call(player, default, static (plugin, player, _) => plugin.OnEntered(player));

    public void OnLeft(int player) => Call(player, default, static (plugin, player, _) => plugin.OnLeft(player));

    public void OnMessage(int player, ReadOnlySpan<byte> message)
        => Call(player, message, static (plugin, player, message) => plugin.OnMessage(player, message));

    public void Update(TimeSpan now) => Call(now, default, static (plugin, now, _) => plugin.Update(now));

    /// <summary>
    /// A lambda cannot capture a span, so the message travels as an argument, and T carries the
    /// player's number or the time. The lambdas can thus be static and allocate nothing per call.
    /// </summary>
    private void Call<T>(T argument, ReadOnlySpan<byte> message, Action<IRoomPlugin, T, ReadOnlySpan<byte>> call)
    {
        if (plugin is null)
            return;
        try
        {
            call(plugin, argument, message);
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    private void Fail(Exception error)
    {
        // Cleared so that the OnLeft calls of later sweeps no longer reach the failed plugin.
        plugin = null;
        Log.Error($"The plugin of room {room.Name} failed: {error}");
        room.DropAll(new Goodbye(DisconnectCause.ServerError, "The room has failed."));
    }
}
