/*
 * Converts text to a fixed-size string and detects a cut by comparing the result with the input.
 */
namespace Cairnfall.Engine;

public readonly ref partial struct MaterializationContext
{
    public FixedUtf8String32 Text(string text)
    {
        var fitting = FixedUtf8String32.FromString(text);
        if (!fitting.Equals(text))
            Log.Error($"{ToString()}: \"{text}\" is too long and becomes \"{fitting}\"");
        return fitting;
    }
}
