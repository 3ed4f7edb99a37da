using System.Security.Cryptography;

namespace Cairnfall.Rooms;

/// <summary>
/// The random secret by which a server knows the client of its own process. An address would not do: a relay or a second program
/// also comes from the loopback address. The bytes cannot be read or printed.
/// </summary>
public sealed class HostKey
{
    private const int Length = 16;

    private readonly byte[] bytes;

    private HostKey(byte[] bytes) => this.bytes = bytes;

    internal static HostKey Draw() => new(RandomNumberGenerator.GetBytes(Length));

    internal static HostKey Read(ref WireReader wire) => new([.. wire.Raw(Length)]);

    internal WireWriter Write(WireWriter wire) => wire.Raw(bytes);

    internal bool Matches(HostKey other) => CryptographicOperations.FixedTimeEquals(bytes, other.bytes);
}
