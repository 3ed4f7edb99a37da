using Cairnfall.App.Shell;
using Cairnfall.Rooms;

namespace Cairnfall.App.Match;

/// <summary>Why a shared match cannot begin or go on, in the player's words: what has happened, and what he can do.</summary>
public sealed record Parting(string Reason, string Advice = "")
{
    public static readonly Parting Lost = new("Lost connection to the server.", "Check your internet and try again.");

    /// <summary>The connection is lost during a match: a room takes nobody back.</summary>
    public static readonly Parting LostForGood
        = Lost with { Advice = "You cannot come back into this match.\nCheck your internet before the next one." };

    public static readonly Parting Diverged = LostForGood with { Detail = "The two games no longer agree on what happens in the match." };

    public static readonly Parting TooLate
        = new("Your friend has gone on without you.", "A match can be joined only at its start.") { IsFinal = true };

    /// <summary>What an engineer would ask for; it is written only to the terminal.</summary>
    public string Detail { get; init; } = "";

    /// <summary>Another try would end in the same way.</summary>
    public bool IsFinal { get; init; }

    /// <summary>The text of the popup.</summary>
    public string Message => Advice == "" ? Reason : $"{Reason}\n{Advice}";

    public static Parting Unplayable(string fault) => new("This match cannot be played together.") { Detail = fault, IsFinal = true };

    public static Parting Of(RoomFailure code) => code switch
    {
        RoomFailure.StillActive
            => new("Your friend plays with the same save as you.", "Start with one of your own: --data FOLDER") { IsFinal = true },
        RoomFailure.Full => new("Your friend's match is full.", "It has room for two players.") { IsFinal = true },
        RoomFailure.Closed => TooLate,
        _ => new("Your friend's game has no open match.", "Ask your friend to start again with --host."),
    };

    /// <summary>`told` is the server's own sentence.</summary>
    public static Parting Of(DisconnectCause cause, string? told, FriendAddress? address, bool wasInRoom) => cause switch
    {
        DisconnectCause.Unreachable => new($"Nobody answers at {address}.",
            $"Is the address right, and is your friend waiting?\nThe firewall there must open UDP port {address?.Port}."),
        DisconnectCause.UnknownHost => new($"There is no machine called {address?.Host}.", "Ask your friend for the address."),
        DisconnectCause.OtherVersion => new("Your friend has another version of the game.", "You both need the same.") { IsFinal = true },
        DisconnectCause.OtherContent
            => new("Your friend's game has other content than yours.", "You both need the same.") { IsFinal = true },
        DisconnectCause.ServerFull => Of(RoomFailure.Full),
        DisconnectCause.ClosedByServer => new("Your friend has left.", "Ask your friend to start again, and then join again."),
        DisconnectCause.Dropped when told == TooLate.Reason => TooLate,
        DisconnectCause.Dropped => new("Your friend's game has sent you away.") { Detail = told ?? "" },
        _ => (wasInRoom ? LostForGood : Lost) with { Detail = told ?? "" },
    };

    /// <summary>Reason, Advice and Detail, for the terminal.</summary>
    public override string ToString() => string.Join(' ', new[] { Reason, Advice, Detail }.Where(static part => part != ""));
}
