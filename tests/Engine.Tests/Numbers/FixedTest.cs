/*
 * Checks the arithmetic, square root, parsing and printing of the fixed-point number, which is a
 * 64-bit integer counting 1/65536ths. Expected results are computed with BigInteger and then cut
 * to 64 bits, so overflow has one defined outcome. Values supplies edge cases around the powers of
 * two where carries and signs go wrong, and several tests share it.
 */
using System.Numerics;

namespace Cairnfall.Engine.Tests;

public class FixedTest
{
    private static readonly long[] Nasty =
    [
        0, 1, 2, 3, 65, 66, 255, 29491, 0x7FFF, 0x8000, 0x8001, 0xFFFF, 0x10000, 0x10001, 0x18000, 205887, 3754936,
        0x7FFFFFFF, 0x80000000, 0xFFFFFFFF, 0x100000000, (1L << 47) - 1, 1L << 47, (1L << 48) - 1, 1L << 48, (1L << 48) + 1,
        0x123456789ABCDEF, 1L << 62, long.MaxValue - 1, long.MaxValue,
    ];

    private static IEnumerable<Fixed> Values
        => Nasty.SelectMany(raw => new[] { Fixed.FromRaw(raw), Fixed.FromRaw(-raw), Fixed.FromRaw(~raw) });

    /// <summary>
    /// Keeps the low 64 bits and reads them as a signed number, as overflowing long arithmetic
    /// does: 2^63 becomes long.MinValue.
    /// </summary>
    private static long Wrapped(BigInteger exact) => (long)(ulong)(exact & ulong.MaxValue);

    [Fact]
    public void Products_round_down_and_quotients_toward_zero_at_every_size()
    {
        foreach (var a in Values)
        {
            foreach (var b in Values)
            {
                // The full product wraps first and is shifted after. The shift rounds down, so raw
                // -1 times raw 1 is raw -1, not 0.
                var product = Wrapped((BigInteger)a.Raw * b.Raw) >> 16;
                Assert.Equal(product, (a * b).Raw);
                var shifted = (BigInteger)Wrapped((BigInteger)a.Raw << 16);
                // Division drops the fraction toward zero: raw -1 by 1.5 is -65536 / 98304, which
                // is 0. Dividing by zero gives 0, and the remainder by zero leaves the left value.
                Assert.Equal(b.Raw == 0 ? 0 : Wrapped(shifted / b.Raw), (a / b).Raw);
                Assert.Equal(b.Raw == 0 ? a.Raw : Wrapped((BigInteger)a.Raw % b.Raw), (a % b).Raw);
            }
        }
    }

    [Fact]
    public void Square_roots_are_exact_rounded_down()
    {
        var random = new SimRandom(1);
        // The shift is i % 32 + 1, so roots of all sizes come up. Adding 1 keeps them above zero,
        // where root * root - 1 would wrap.
        var roots = Enumerable.Range(1, 20000).Select(i => (ulong)random.NextFixed(0, Fixed.FromRaw(1L << i % 32 + 1)).Raw + 1);
        var squares = roots.SelectMany(root => new[] { root * root, root * root - 1, root * root + 1 }).Where(n => n <= long.MaxValue);
        foreach (var n in squares.Concat(Nasty.Select(raw => (ulong)raw)))
        {
            var root = (BigInteger)Fixed.Sqrt(Fixed.FromRaw((long)n)).Raw;
            // A root r in raw units satisfies r * r <= n * 65536. For raw 2 that is 131072, and
            // 362 is right, as 363 squared is 131769.
            var scaled = (BigInteger)n << 16;
            Assert.True(root * root <= scaled && (root + 1) * (root + 1) > scaled, $"the root of raw {n} is not {root}");
        }
        Assert.Equal(0, Fixed.Sqrt(-4));
    }

    /// <summary>
    /// Digits beyond the last raw unit are cut off toward zero: 0.53 is 34734.08 raw units and
    /// becomes 34734, with either sign.
    /// </summary>
    [Theory]
    [InlineData("0.53", 34734)]
    [InlineData("-0.53", -34734)]
    [InlineData("36.125", 2367488)]
    [InlineData("0.0000152587890625", 1)]
    [InlineData("0.0000152587890624999", 0)]
    [InlineData("140737488355327.9999999999999999999", long.MaxValue)]
    [InlineData("7", 7 << 16)]
    public void Decimals_are_read_digit_by_digit(string text, long raw) => Assert.Equal(raw, Fixed.Parse(text).Raw);

    /// <summary>
    /// A point needs digits on both sides, one minus may lead, and exponents are not read.
    /// 140737488355328 is 2^47, one raw unit more than fits.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("-")]
    [InlineData(".5")]
    [InlineData("5.")]
    [InlineData("1e3")]
    [InlineData("1.2.3")]
    [InlineData("--1")]
    [InlineData("140737488355328")]
    [InlineData("99999999999999999999999999")]
    public void What_is_no_number_is_refused(string text) => Assert.False(Fixed.TryParse(text, out _));

    [Fact]
    public void The_written_form_is_short_and_leads_back()
    {
        // Raw 34734 is exactly 0.529998779296875; the text only has to be long enough to lead back
        // to the same raw value.
        Assert.Equal("0.53", Fixed.Ratio(53, 100).ToString());
        Assert.Equal("-1.25", Fixed.FromRaw(-81920).ToString());
        for (var raw = 0; raw < 1 << 16; raw++)
            Assert.Equal(raw, Fixed.Parse(Fixed.FromRaw(raw).ToString()).Raw);
        // long.MinValue is left out, because its magnitude has no positive counterpart in 64 bits.
        foreach (var value in Values.Where(value => value.Raw != long.MinValue))
            Assert.Equal(value, Fixed.Parse(value.ToString()));
    }
}
