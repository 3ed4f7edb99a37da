namespace Cairnfall.Rooms.Tests;

/// <summary>Damages messages in the ways that find faults in a reader.</summary>
internal static class Mutations
{
    private static readonly byte[] HugeCount = [0xFF, 0xFF, 0xFF, 0xFF, 0x07];

    public static byte[] Mutate(this Random luck, byte[] sound)
    {
        var bytes = sound;
        for (var left = luck.Next(1, 4); left > 0 && bytes.Length > 0; left--)
        {
            var at = luck.Next(bytes.Length);
            byte[] before = bytes[..at], after = bytes[(at + 1)..];
            bytes = luck.Next(7) switch
            {
                0 => before,
                1 => [.. before, .. after],
                2 => [.. before, .. HugeCount, .. after],
                3 => [.. before, (byte)(bytes[at] ^ (1 << luck.Next(8))), .. after],
                4 => [.. before, (byte)luck.Next(20), .. after],
                5 => [.. before, (byte)luck.Next(256), .. after],
                _ => [.. bytes, .. after],
            };
        }
        return bytes.Length > 0 ? bytes : [(byte)luck.Next(256)];
    }
}
