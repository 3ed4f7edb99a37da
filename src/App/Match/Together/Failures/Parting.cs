using Cairnfall.App.Shell;
using Cairnfall.Rooms;

namespace Cairnfall.App.Match;

/// Why a shared match cannot begin or go on, in the player's words: one sentence, and the whole text of the popup.
public sealed record Parting(string Reason, string Message)
{
    private const string LostConnection = "Lost connection to the server.\nCheck your internet and try again.";

    public static readonly Parting Lost = new("The connection is lost.", LostConnection);
    public static readonly Parting Diverged = new("The two games no longer agree on what happens in the match.", LostConnection);

    public static readonly Parting TooLate = Advised("Your friend has gone on without you.", "A match can be joined only at its start.");

    public static Parting Unplayable(string fault) => Advised("This match cannot be played together.", fault);

    public static Parting Of(RoomFailure code) => code switch
    {
        RoomFailure.StillActive => Advised("Your friend plays with the same save as you.", "Start with one of your own: --data FOLDER"),
        RoomFailure.Full => Advised("Your friend's match is full.", "It has room for two players."),
        RoomFailure.Closed => TooLate,
        _ => Advised("Your friend's game has no open match.", "Ask your friend to start again with --host."),
    };

    /// `told` is the server's own sentence.
    public static Parting Of(DisconnectCause cause, string? told, FriendAddress? address) => cause switch
    {
        DisconnectCause.Unreachable => Advised($"Nobody answers at {address}.", "Is the address right? Is your friend waiting?"),
        DisconnectCause.UnknownHost => Advised($"There is no machine called {address?.Host}.", "Ask your friend for the address."),
        DisconnectCause.OtherVersion => Advised("Your friend has another version of the game.", "You both need the same."),
        DisconnectCause.OtherContent => Advised("Your friend's game has other content than yours.", "You both need the same."),
        DisconnectCause.ServerFull => Of(RoomFailure.Full),
        DisconnectCause.ClosedByServer => new("Your friend has left.", $"Your friend has left.\n{LostConnection}"),
        DisconnectCause.Dropped when told == TooLate.Reason => TooLate,
        DisconnectCause.Dropped => new($"The host's game has sent you away. {told}", LostConnection),
        _ => Lost,
    };

    /// All of it, for the terminal.
    public override string ToString() => Message.StartsWith(Reason) ? Message : $"{Reason} {Message}";

    private static Parting Advised(string reason, string advice) => new(reason, $"{reason}\n{advice}");
}
