namespace Cairnfall.Rooms;

/// Why the service did not create or join a room.
public enum RoomFailure : byte
{
    /// No room has the name, or none fits the filter.
    NotFound,

    Full,
    Closed,

    /// A player of this name is in the room and still connected.
    StillActive,

    /// Only the host's own client may create a room.
    NotHost,

    NameTaken,
    UnknownPlugin,

    /// The plugin's factory threw, or a test switch is set.
    ServerError,
}
