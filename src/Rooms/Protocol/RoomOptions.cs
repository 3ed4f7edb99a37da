namespace Cairnfall.Rooms;

/// <summary>What is fixed when a room is created. A room ends as soon as no player in it is connected.</summary>
public sealed record RoomOptions
{
    public const int ForEver = -1;

    public string Lobby { get; init; } = "";

    /// <summary>The keys of the properties that a random join may ask about.</summary>
    public IReadOnlyList<string> LobbyKeys { get; init; } = [];

    /// <summary>The name of one of the server's plugins; empty for none.</summary>
    public string Plugin { get; init; } = "";

    public int MaxPlayers { get; init; } = Limits.Players;

    /// <summary>Milliseconds for which a player whose connection is lost keeps his place, or ForEver.</summary>
    public int PlayerTimeToLive { get; init; }

    internal bool IsValid
        => Labels.IsValid(Lobby, Limits.Name) && Labels.IsValid(Plugin, Limits.Name)
            && LobbyKeys.Count <= Limits.Properties && LobbyKeys.All(Labels.IsName)
            && MaxPlayers is >= 1 and <= Limits.Players && PlayerTimeToLive >= ForEver;

    internal WireWriter Write(WireWriter wire)
    {
        wire.Count(LobbyKeys.Count);
        foreach (var key in LobbyKeys)
            wire.Text(key);
        return wire.Text(Lobby).Text(Plugin).Count(MaxPlayers).Int32(PlayerTimeToLive);
    }

    internal static RoomOptions Read(ref WireReader wire)
    {
        var keys = new string[wire.Count(Limits.Properties)];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = wire.Name();
        var options = new RoomOptions
        {
            LobbyKeys = keys,
            Lobby = wire.Label(Limits.Name),
            Plugin = wire.Label(Limits.Name),
            MaxPlayers = wire.Count(),
            PlayerTimeToLive = wire.Int32(),
        };
        wire.Require(options.IsValid);
        return options;
    }
}
