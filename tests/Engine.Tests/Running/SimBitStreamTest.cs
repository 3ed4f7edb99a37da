/*
 * Tests the bit stream through Letter, a record with a text, numbers and an array of further
 * letters. Written and Read both go through Letter.Serialize, so one list of fields serves both
 * directions. The tests fix the exact bits, the round trip, the answer to damaged bytes and the
 * limits of size.
 */
namespace Cairnfall.Engine.Tests;

public class SimBitStreamTest
{
    [Fact]
    public void The_layout_on_the_wire_is_fixed()
    {
        // Bits fill a byte from the lowest up: sealedUp takes bit 0 and pages follows, so the
        // first byte is 3 << 1 | 1 = 07. The flag before the text is 0 here, so the sixth byte
        // holds just the length, 2 << 2 = 08. The cut at 13 bytes leaves out weight and address.
        var letter = new Letter { sealedUp = true, pages = 3, stamp = 0x01020304, sender = "é" };
        // 1 bit, 8 bits, 32 bits, 1 bit that says the text is there, 16 bits of length, its bytes, 32 bits of length.
        Assert.Equal("070806040208000CA702000000", Convert.ToHexString(letter.Written()[..13]));
    }

    [Fact]
    public void A_record_reads_back_as_it_was_and_absent_arrays_as_empty_ones()
    {
        var letter = new Letter
        {
            sealedUp = true, pages = 255, stamp = int.MinValue, sender = "", weight = Fixed.MaxValue, address = AssetId.Of("somewhere"),
            enclosed = [new Letter { pages = 1, sender = "🏹" }, new Letter { stamp = -1, weight = -1 }],
        };

        var read = Letter.Read(letter.Written());

        Assert.Equal((true, 255, int.MinValue, "", Fixed.MaxValue), (read.sealedUp, read.pages, read.stamp, read.sender, read.weight));
        Assert.Equal((AssetId.Of("somewhere"), 2), (read.address, read.enclosed!.Length));
        // An empty text and an absent one stay distinct, unlike arrays, where both are written as
        // length 0.
        Assert.Equal((1, "🏹", -1, null),
            (read.enclosed[0].pages, read.enclosed[0].sender, read.enclosed[1].stamp, read.enclosed[1].sender));
        Assert.Empty(read.enclosed[1].enclosed!);
        Assert.Equal(letter.Written(), read.Written());
    }

    [Fact]
    public void Any_bytes_are_a_record_of_no_greater_size_or_are_refused_without_taking_memory()
    {
        var random = new Random(1);
        var letter = new Letter { sender = "somebody", enclosed = [new Letter { sender = "else", enclosed = [new Letter()] }] }.Written();
        var refused = 0;
        for (var i = 0; i < 20000; i++)
        {
            // The letter is cut at a random place and then up to three of its bytes are
            // overwritten, which can hit a length as well as a value.
            var bytes = letter[..random.Next(letter.Length + 1)];
            for (var damage = random.Next(4); damage > 0 && bytes.Length > 0; damage--)
                bytes[random.Next(bytes.Length)] = (byte)random.Next(256);
            var before = GC.GetAllocatedBytesForCurrentThread();
            try
            {
                // An empty input has to be refused, and any exception but
                // UnreadableStreamException fails the test.
                Assert.InRange(Letter.Read(bytes).Written().Length, 1, bytes.Length);
            }
            catch (UnreadableStreamException)
            {
                refused++;
            }
            // A forged length may claim billions of elements, so the reader must not reserve
            // memory on its word. The limit covers reading and writing together.
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000);
        }
        // Both outcomes must occur, or the loop would prove nothing about one of them.
        Assert.InRange(refused, 1000, 19999);
        Assert.Throws<UnreadableStreamException>(() => Letter.Read(new byte[SimBitStream.Capacity + 1]));
    }

    [Fact]
    public void A_record_that_does_not_fit_is_an_error_of_its_writer()
    {
        var full = new Letter { sender = new string('x', SimBitStream.Capacity - 100) };
        Assert.Equal(full.sender, Letter.Read(full.Written()).sender);
        Assert.Throws<ArgumentOutOfRangeException>(() => new Letter { sender = new string('x', SimBitStream.Capacity) }.Written());
        // The length of a text has 16 bits, so 70000 is beyond its largest value, 65535.
        Assert.Throws<ArgumentOutOfRangeException>(() => new Letter { sender = new string('x', 70000) }.Written());
    }

    private sealed class Letter
    {
        public bool sealedUp;
        public byte pages;
        public int stamp;
        public string? sender;
        public Letter[]? enclosed;
        public Fixed weight;
        public AssetId address;

        public byte[] Written()
        {
            var stream = new SimBitStream();
            Serialize(stream);
            return stream.ToArray();
        }

        public static Letter Read(byte[] bytes)
        {
            var letter = new Letter();
            letter.Serialize(new SimBitStream(bytes));
            return letter;
        }

        /// <summary>
        /// The stream decides whether the fields are read or written. Their order is the layout, so
        /// moving one breaks the test of the fixed bytes.
        /// </summary>
        private void Serialize(SimBitStream stream)
        {
            stream.Serialize(ref sealedUp);
            stream.Serialize(ref pages);
            stream.Serialize(ref stamp);
            stream.Serialize(ref sender);
            stream.SerializeLength(enclosed);
            // An element that is null gets a new Letter first, because the slots of a fresh array
            // are empty when reading. Enclosed letters call this method again.
            stream.Serialize(ref enclosed, static (stream, ref letter) => (letter ??= new Letter()).Serialize(stream));
            stream.Serialize(ref weight);
            stream.Serialize(ref address);
        }
    }
}
