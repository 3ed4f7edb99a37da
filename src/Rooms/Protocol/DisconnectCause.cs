namespace Cairnfall.Rooms;

/// <summary>Why a connection ended or never came about. The numbers are on the wire, also between versions: only append.</summary>
public enum DisconnectCause : byte
{
    ClosedByClient,

    /// <summary>Nothing came from one side for the length of the time-out.</summary>
    ServerTimeout,

    /// <summary>The client showed a host key that is not this server's.</summary>
    AuthenticationRefused,

    /// <summary>A host key lasts as long as its server, so only the test switches give this cause.</summary>
    AuthenticationExpired,

    /// <summary>The protocol or the application's version differs.</summary>
    OtherVersion,

    /// <summary>The fingerprints differ.</summary>
    OtherContent,

    ServerFull,

    /// <summary>The host name does not resolve.</summary>
    UnknownHost,

    /// <summary>No answer came from the address.</summary>
    Unreachable,

    ClosedByServer,

    /// <summary>The room's plugin or its master sent the player away.</summary>
    Dropped,

    /// <summary>The client stayed outside a room for too long.</summary>
    Idle,

    Flooding,

    /// <summary>More messages were waiting for one side than Limits allows.</summary>
    Overrun,

    /// <summary>One side sent what the protocol does not allow.</summary>
    Malformed,

    /// <summary>The room's plugin threw.</summary>
    ServerError,
}
