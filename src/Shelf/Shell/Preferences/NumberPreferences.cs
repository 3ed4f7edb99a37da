using System.Globalization;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public sealed class FloatPP(string key, float defaultValue) : CustomPP<float>(key, defaultValue)
{
    public override float Value { get => Show.Preferences.Get(Key, DefaultValue); set => Show.Preferences.Set(Key, value); }
}

/// <summary>Stored as text: preferences have no integers of 64 bits.</summary>
public sealed class LongPP(string key, long defaultValue) : CustomPP<long>(key, defaultValue)
{
    public override long Value
    {
        get => long.Parse(Show.Preferences.Get(Key, Text(DefaultValue)), CultureInfo.InvariantCulture);
        set => Show.Preferences.Set(Key, Text(value));
    }

    private static string Text(long value) => value.ToString(CultureInfo.InvariantCulture);
}

/// <summary>Stored as text, so that it keeps all its digits.</summary>
public sealed class DoublePP(string key, double defaultValue) : CustomPP<double>(key, defaultValue)
{
    public override double Value
    {
        get => double.Parse(Show.Preferences.Get(Key, Text(DefaultValue)), CultureInfo.InvariantCulture);
        set => Show.Preferences.Set(Key, Text(value));
    }

    private static string Text(double value) => value.ToString(CultureInfo.InvariantCulture);
}
