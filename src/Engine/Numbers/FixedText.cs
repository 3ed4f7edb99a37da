namespace Cairnfall.Engine;

public readonly partial struct Fixed
{
    /// <summary>10¹⁶ / 2¹⁶: sixteen decimal places are enough to write any fraction of 16 bits exactly.</summary>
    private const long RawUnit = 152587890625;
    private const int Places = 16;

    /// <summary>The shortest decimal that Parse turns back into the same number.</summary>
    public override string ToString()
    {
        var raw = (ulong)(Raw < 0 ? -Raw : Raw);
        var sign = Raw < 0 ? "-" : "";
        var fraction = (long)(raw & 0xFFFF);
        if (fraction == 0)
            return $"{sign}{raw >> FractionBits}";
        for (int places = 1, scale = 10; ; places++, scale *= 10)
        {
            var digits = (fraction * scale + 0xFFFF) >> FractionBits;
            if ((digits << FractionBits) / scale == fraction)
                return $"{sign}{raw >> FractionBits}.{digits.ToString().PadLeft(places, '0')}";
        }
    }

    /// <summary>Parses "-12.5" digit by digit, truncating toward zero.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Fixed value)
    {
        value = Zero;
        var isNegative = text.StartsWith("-");
        if (isNegative || text.StartsWith("+"))
            text = text[1..];
        var point = text.IndexOf('.');
        var wholeDigits = point < 0 ? text : text[..point];
        var fractionDigits = point < 0 ? "0" : text[(point + 1)..];
        if (!TryRead(wholeDigits, int.MaxValue, out var whole) || whole >= 1L << 47 || !TryRead(fractionDigits, Places, out var fraction))
            return false;
        for (var i = fractionDigits.Length; i < Places; i++)
            fraction *= 10;
        var raw = (whole << FractionBits) + fraction / RawUnit;
        value = new Fixed(isNegative ? -raw : raw);
        return true;
    }

    public static Fixed Parse(ReadOnlySpan<char> text) =>
        TryParse(text, out var value) ? value : throw new FormatException($"'{text}' is not a number of the match");

    /// <summary>Reads at least one digit and nothing else; digits beyond `count` are validated but ignored.</summary>
    private static bool TryRead(ReadOnlySpan<char> digits, int count, out long value)
    {
        value = 0;
        for (var i = 0; i < digits.Length; i++)
        {
            if (!char.IsAsciiDigit(digits[i]) || value > long.MaxValue / 10 - 1)
                return false;
            if (i < count)
                value = value * 10 + (digits[i] - '0');
        }
        return digits.Length > 0;
    }
}
