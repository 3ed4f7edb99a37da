namespace Cairnfall.Rooms;

/// <summary>Why the service did not create or join a room.</summary>
public enum RoomFailure : byte
{
    /// <summary>No room has the name, or none fits the filter.</summary>
    NotFound,

    Full,
    Closed,

    /// <summary>A player of this name is in the room and still connected.</summary>
    StillActive,

    /// <summary>Only the host's own client may create a room.</summary>
    NotHost,

    NameTaken,
    UnknownPlugin,

    /// <summary>The plugin's factory threw, or a test switch is set.</summary>
    ServerError,
}
