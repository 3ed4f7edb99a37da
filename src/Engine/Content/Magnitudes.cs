using System.Text.RegularExpressions;

namespace Cairnfall.Engine;

/// <summary>
/// Refuses a negative time, speed, size or chance. The key tells what a number is, so no record has to declare it:
/// one word of "AttackCooldown", "timeToCount" or "Basic_range" is enough.
/// </summary>
internal static class Magnitudes
{
    private static readonly Regex Word = new("[A-Z]?[a-z]+");

    private static readonly string[] NeverNegative =
    [
        "time", "seconds", "duration", "delay", "cooldown", "interval", "period",
        "speed", "acceleration", "momentum", "rate",
        "size", "radius", "range", "width", "height", "length", "distance", "reach", "vision", "sphere", "cylinder", "box",
        "chance", "probability", "count", "health", "damage", "armor",
    ];

    /// <summary>A key with one of these words names a difference, which may be negative.</summary>
    private static readonly string[] Signed = ["offset", "increase", "modifier", "change"];

    public static void Check(ContentField field)
    {
        foreach (var value in field.Value.Items.Prepend(field.Value).Where(IsNegative))
        {
            var words = Word.Matches(field.Name).Select(word => word.Value.ToLowerInvariant()).ToList();
            if (words.Intersect(NeverNegative).Any() && !words.Intersect(Signed).Any())
                value.Refuse($"{field.Name} cannot be negative");
        }
    }

    /// <summary>Also true for a number in quotes, such as "-36^".</summary>
    private static bool IsNegative(ContentValue value) => value.Text is ['-', >= '0' and <= '9', ..];
}
