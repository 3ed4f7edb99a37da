namespace Cairnfall.Rooms;

/// <summary>The requests of a client that are accepted or not, and then answered by a callback.</summary>
public enum RoomRequest : byte { Connect, Create, Join, JoinRandom, Rejoin }
