namespace Cairnfall.Rooms;

/// <summary>
/// The conditions of a random join: `new RoomFilter("hall") { Equal = { ["version"] = "1.2" }, Below = { ["players"] = 2 } }`.
/// A condition fails on a property that is missing, has another type, or is not among the room's LobbyKeys.
/// </summary>
public sealed class RoomFilter(string lobby)
{
    private const int MostBytes = 4 * 1024;

    public string Lobby { get; } = lobby;
    public PropertyTable Equal { get; init; } = new();
    public PropertyTable Below { get; init; } = new();

    internal bool IsValid => Labels.IsValid(Lobby, Limits.Name) && Equal.Fits(MostBytes) && Below.Fits(MostBytes);

    internal bool Matches(RoomOptions room, PropertyTable properties)
        => room.Lobby == Lobby
            && Equal.Concat(Below).All(condition => room.LobbyKeys.Contains(condition.Key))
            && properties.Has(Equal)
            && Below.All(condition => properties.Find(condition.Key) is { } value && value.IsBelow(condition.Value));

    internal WireWriter Write(WireWriter wire) => Below.Write(Equal.Write(wire.Text(Lobby)));

    internal static RoomFilter Read(ref WireReader wire)
        => new(wire.Label(Limits.Name))
        {
            Equal = PropertyTable.Read(ref wire, MostBytes),
            Below = PropertyTable.Read(ref wire, MostBytes),
        };
}
