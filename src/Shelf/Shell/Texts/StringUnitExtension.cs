using System.Globalization;

namespace Cairnfall.Shelf;

public static class StringUnitExtension
{
    /// <summary>One format per power of a thousand; each comma drops three digits.</summary>
    private static readonly string[] formats = ["#0", "#,.#k", "#,,.#M", "#,,,.#B", "#,,,,.#T", "#,,,,,.#Q", "#,,,,,,.#X"];

    /// <summary>999, 1.5k, 20M. Negative values are not shortened.</summary>
    public static string ToUnitString(this long value)
    {
        if (value < 0)
            return value.ToString(CultureInfo.InvariantCulture);
        var thousands = (value.ToString(CultureInfo.InvariantCulture).Length - 1) / 3;
        return value.ToString(formats[thousands], CultureInfo.InvariantCulture);
    }
}
