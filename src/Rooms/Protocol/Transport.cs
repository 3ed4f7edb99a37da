using System.Diagnostics;
using Cairnfall.Engine;
using LiteNetLib;

namespace Cairnfall.Rooms;

/// <summary>
/// LiteNetLib as both sides use it: in manual mode, driven by one thread of ours. The library then keeps no queue of events, so
/// a flood fills only the socket's buffer.
/// </summary>
internal sealed class Transport : IDisposable
{
    /// <summary>The pause between two turns of a transport's thread.</summary>
    public static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(2);

    /// <summary>How long a goodbye may take to arrive before the connection is cut.</summary>
    public static readonly TimeSpan Grace = TimeSpan.FromSeconds(1);

    /// <summary>A stall of this process (a debugger, a sleeping laptop) must not count as the peer's silence.</summary>
    private static readonly TimeSpan LongestTurn = TimeSpan.FromMilliseconds(100);

    private long flushedAt = Stopwatch.GetTimestamp();

    static Transport() => NetDebug.Logger = new TransportLog();

    public Transport(ILiteNetEventListener listener, TimeSpan timeout) => Manager = new LiteNetManager(listener, new DatagramGuard())
    {
        AutoRecycle = true,
        EnableStatistics = true,
        DisconnectTimeout = (int)timeout.TotalMilliseconds,
        PingInterval = (int)Math.Min(500, timeout.TotalMilliseconds / 4),
        MaxFragmentsCount = (ushort)(Limits.ReliableMessage / (NetConstants.InitialMtu - NetConstants.FragmentedHeaderTotalSize) + 1),
    };

    public LiteNetManager Manager { get; }

    /// <summary>Open connections, and ended ones that the library has not forgotten yet.</summary>
    public int RememberedConnections => Manager.GetPeersCount(ConnectionState.Any | ConnectionState.Disconnected);

    /// <summary>The time that Flush has counted, without stalls.</summary>
    public TimeSpan Uptime { get; private set; }

    /// <summary>
    /// Calls the listener for what has arrived, for a bounded number of packets. A malformed packet can make the library throw,
    /// which it logs and which ends its poll; so poll again, or a trickle of such packets would hold up all others.
    /// </summary>
    public void Receive()
    {
        long first = Manager.Statistics.PacketsReceived, before;
        do
        {
            before = Manager.Statistics.PacketsReceived;
            Manager.PollEvents();
        }
        while (Manager.Statistics.PacketsReceived > before && before - first < Manager.MaxPacketPerManualReceive);
        DatagramGuard.EndPoll();
    }

    /// <summary>Sends what waits, and lets resends and time-outs run.</summary>
    public void Flush()
    {
        var now = Stopwatch.GetTimestamp();
        var elapsed = TimeSpan.FromTicks(Math.Min(Stopwatch.GetElapsedTime(flushedAt, now).Ticks, LongestTurn.Ticks));
        flushedAt = now;
        Uptime += elapsed;
        Manager.ManualUpdate((float)elapsed.TotalMilliseconds);
    }

    /// <summary>False if too much is already waiting for the peer.</summary>
    public static bool TrySend(LiteNetPeer peer, ReadOnlySpan<byte> message)
    {
        if (peer.GetPacketsCountInReliableQueue(ordered: true) >= Limits.WaitingPackets)
            return false;
        peer.Send(message, Messages.MethodOf(message));
        return true;
    }

    public void Dispose() => Manager.Stop();

    /// <summary>
    /// The library complains about every bad packet, by default on the console. Here each kind of complaint goes to the thread's
    /// log once, so that a peer cannot fill the log.
    /// </summary>
    private sealed class TransportLog : INetLogger
    {
        private const int MostKinds = 32;

        [ThreadStatic]
        private static HashSet<string>? kinds;

        public void WriteNet(NetLogLevel level, string text, params object[] args)
        {
            DatagramGuard.CountReaction();
            kinds ??= [];
            if (Log.IsOn(LogLevel.Warning) && kinds.Count < MostKinds && kinds.Add(string.Concat(text.Where(char.IsLetter))))
                Log.Warning($"Transport: {text}");
        }
    }
}
