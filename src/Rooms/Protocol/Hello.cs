namespace Cairnfall.Rooms;

/// <summary>What a client says with its connection request. The protocol number comes first in every version.</summary>
internal sealed record Hello(int Protocol, string AppVersion, string Fingerprint, string PlayerName, HostKey? HostKey)
{
    public const int CurrentProtocol = 1;

    public bool IsValid => Labels.IsValid(AppVersion, Limits.Name) && Labels.IsValid(Fingerprint, Limits.Name) && Labels.IsName(PlayerName);

    public WireWriter Write(WireWriter wire)
    {
        wire.Int32(Protocol).Text(AppVersion).Text(Fingerprint).Text(PlayerName).Bool(HostKey is not null);
        return HostKey?.Write(wire) ?? wire;
    }

    public static Hello Read(ref WireReader wire)
        => new(wire.Int32(), wire.Label(Limits.Name), wire.Label(Limits.Name), wire.Name(), wire.Bool() ? HostKey.Read(ref wire) : null);
}
