namespace Cairnfall.Sim;

/// <summary>The building blocks of the checks on received data. Each returns "field: reason", or null when the value is sound.</summary>
internal static class Fault
{
    public static string? Unless(bool isSound, string field, string reason) => isSound ? null : $"{field}: {reason}";

    public static string? Outside(string field, Fixed value, Fixed lowest, Fixed highest) =>
        value >= lowest && value <= highest ? null : $"{field}: {value} is not within {lowest} to {highest}";

    public static string? Undefined<T>(string field, T value) where T : struct, Enum =>
        Enum.IsDefined(value) ? null : $"{field}: {value} is unknown";

    public static string? InList<T>(string field, T[] list, int longest, Func<T, string?> findFault)
    {
        if (list.Length > longest)
            return $"{field}: {list.Length} entries, more than {longest}";
        foreach (var (index, entry) in list.Index())
        {
            if (findFault(entry) is { } fault)
                return $"{field}[{index}].{fault}";
        }
        return null;
    }
}
