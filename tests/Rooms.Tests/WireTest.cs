/*
 * Checks WireWriter and WireReader against each other and then the reader alone against malformed
 * bytes. Sample holds one message with each kind of value, and Read takes the values back in the
 * same order and with matching limits. A change to the order in Sample has to be made in Read and
 * in the expected values too.
 */
namespace Cairnfall.Rooms.Tests;

public sealed class WireTest
{
    private static readonly byte[] Sample =
    [
        .. new WireWriter().Byte(200).Bool(true).Int32(-2).UInt64(ulong.MaxValue).Count(127).Count(128).Count(int.MaxValue)
            .Enum(RoomFailure.Closed).Bytes(new byte[300]).Text("Höhle\n").Label("a\tböö", 6).Written,
    ];

    [Fact]
    public void What_was_written_is_read_back_and_no_shorter_or_longer_message_passes()
    {
        // The label's tab comes back as a space, and its limit of 6 counts UTF-8 bytes: "a bö"
        // takes 5, and another ö would make 7. The text takes exactly the 7 bytes that Read
        // allows.
        object[] expected = [(byte)200, true, -2, ulong.MaxValue, 127, 128, int.MaxValue, RoomFailure.Closed, 300, "Höhle\n", "a bö"];

        Assert.Equal(expected, Read(Sample));
        Assert.Null(Read([.. Sample, 0]));
        // Each proper prefix is tried, from the empty message to the one that lacks its last byte.
        Assert.All(Enumerable.Range(0, Sample.Length), length => Assert.Null(Read(Sample[..length])));
    }

    /// <summary>
    /// Counts carry seven bits a byte, low bits first. FFFFFFFF0F exceeds int.MaxValue, and
    /// 808080808000 spends six bytes on zero. FFFFFFFF07 is int.MaxValue itself, within the limit
    /// but far beyond the bytes that follow. C328 is not valid UTF-8.
    /// </summary>
    [Theory]
    [InlineData("bool", "02")]
    [InlineData("enum", "63")]
    [InlineData("count", "FFFFFFFF0F")]
    [InlineData("count", "808080808000")]
    [InlineData("bytes", "FFFFFFFF07")]
    [InlineData("text", "0461616161")]
    [InlineData("text", "02C328")]
    [InlineData("label", "02610A")]
    public void A_value_out_of_range_breaks_the_reader_for_good(string kind, string hex)
    {
        var wire = new WireReader([.. Convert.FromHexString(hex), 7]);

        var wasEmpty = kind switch
        {
            "bool" => !wire.Bool(),
            "enum" => wire.Enum<RoomFailure>() == default,
            "count" => wire.Count() == 0,
            "bytes" => wire.Bytes(int.MaxValue).IsEmpty,
            "text" => wire.Text(3) == "",
            _ => wire.Label(3) == "",
        };

        Assert.True(wasEmpty && wire.IsBroken);
        // The 7 appended above may still be unread, but a broken reader gives 0.
        Assert.Equal(0, wire.Byte());
    }

    private static object[]? Read(byte[] message)
    {
        var wire = new WireReader(message);
        object[] values =
        [
            wire.Byte(), wire.Bool(), wire.Int32(), wire.UInt64(), wire.Count(127), wire.Count(), wire.Count(), wire.Enum<RoomFailure>(),
            wire.Bytes(300).Length, wire.Text(7), wire.Label(6),
        ];
        return wire.IsComplete ? values : null;
    }
}
