namespace Cairnfall.Rooms;

/// Why a connection ended or never came about. The numbers are on the wire, also between different versions: only append.
public enum DisconnectCause : byte
{
    ClosedByClient,

    /// Nothing came from one side for the length of the time-out.
    ServerTimeout,

    /// The client showed a host key that is not this server's.
    AuthenticationRefused,

    /// A host key lasts as long as its server, so only the test switches give this cause.
    AuthenticationExpired,

    /// The protocol or the application's version differs.
    OtherVersion,

    /// The fingerprints differ.
    OtherContent,

    ServerFull,

    /// The host name does not resolve.
    UnknownHost,

    /// No answer came from the address.
    Unreachable,

    ClosedByServer,

    /// The room's plugin or its master sent the player away.
    Dropped,

    /// The client stayed outside a room for too long.
    Idle,

    Flooding,

    /// More messages were waiting for one side than Limits allows.
    Overrun,

    /// One side sent what the protocol does not allow.
    Malformed,

    /// The room's plugin threw.
    ServerError,
}
