using Cairnfall.App.Shell;
using Cairnfall.Rooms;

namespace Cairnfall.App.Match;

/// Why a shared match cannot begin or go on, in the player's words: one sentence, and the whole text of the popup.
public sealed record Parting(string Reason, string Message)
{
    private const string LostConnection = "Lost connection to the server.\nCheck your internet and try again.";

    public static readonly Parting Lost = new("The connection is lost.", LostConnection);
    public static readonly Parting Diverged = new("The two games no longer agree on what happens in the match.", LostConnection);

    public static readonly Parting NoOpenRoom
        = Advised("Your friend's game has no place for you.", "The match is full, or has gone on without you.");

    public static Parting Unplayable(string fault) => Advised("This match cannot be played together.", fault);

    public static Parting Of(RoomFailure code) => code == RoomFailure.StillActive
        ? Advised("Your friend plays with the same save as you.", "Start with a save of your own: --data FOLDER")
        : NoOpenRoom;

    /// `told` is the server's own sentence.
    public static Parting Of(DisconnectCause cause, string? told, FriendAddress? address) => cause switch
    {
        DisconnectCause.Unreachable => Advised($"Nobody answers at {address}.", "Is your friend waiting, and are address and port right?"),
        DisconnectCause.UnknownHost => Advised($"There is no machine called {address?.Host}.", "Ask your friend for the address."),
        DisconnectCause.OtherVersion => Advised("Your friend has another version of the game.", "You both need the same."),
        DisconnectCause.OtherContent => Advised("Your friend's game has other content than yours.", "You both need the same."),
        DisconnectCause.ServerFull => NoOpenRoom,
        DisconnectCause.ClosedByServer => new("Your friend has left.", $"Your friend has left.\n{LostConnection}"),
        DisconnectCause.Dropped when told is { Length: > 0 } => new(told, told),
        _ => Lost,
    };

    /// All of it, for the terminal.
    public override string ToString() => Message.StartsWith(Reason) ? Message : $"{Reason} {Message}";

    private static Parting Advised(string reason, string advice) => new(reason, $"{reason}\n{advice}");
}
