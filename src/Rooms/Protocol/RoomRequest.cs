namespace Cairnfall.Rooms;

/// The requests of a client that are accepted or not, and then answered by a callback.
public enum RoomRequest : byte { Connect, Create, Join, JoinRandom, Rejoin }
