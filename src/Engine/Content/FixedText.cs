namespace Cairnfall.Engine;

public readonly partial struct Fixed
{
    private const int MostDigits = 32;

    /// Reads a decimal digit by digit. What the fraction cannot hold is dropped, as in Ratio: 0.53 is Ratio(53, 100).
    public static bool TryParse(ReadOnlySpan<char> text, out Fixed value)
    {
        value = Zero;
        var negative = text.StartsWith("-");
        var unsigned = negative || text.StartsWith("+") ? text[1..] : text;
        if (unsigned.Length is 0 or > MostDigits || !char.IsAsciiDigit(unsigned[0]))
            return false;
        Int128 digits = 0, scale = 0;
        foreach (var letter in unsigned)
        {
            if (letter == '_')
                continue;
            if (letter == '.' && scale == 0)
            {
                scale = 1;
                continue;
            }
            if (!char.IsAsciiDigit(letter))
                return false;
            digits = digits * 10 + (letter - '0');
            scale *= 10;
        }
        var raw = (digits << FractionBits) / Int128.Max(scale, 1);
        if (raw > long.MaxValue)
            return false;
        value = new Fixed((long)(negative ? -raw : raw));
        return true;
    }
}
