using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>One value in the preferences of this device. It caches nothing: all handles on one key agree.</summary>
public abstract class CustomPP<T>(string key, T defaultValue)
{
    public string Key => key;

    /// <summary>Returned while nothing is stored.</summary>
    public T DefaultValue => defaultValue;

    public abstract T Value { get; set; }

    public static implicit operator T(CustomPP<T> preference) => preference.Value;
}

public sealed class BoolPP(string key, bool defaultValue) : CustomPP<bool>(key, defaultValue)
{
    public override bool Value
    {
        get => Show.Preferences.Get(Key, DefaultValue ? 1 : 0) > 0;
        set => Show.Preferences.Set(Key, value ? 1 : 0);
    }
}

public sealed class IntPP(string key, int defaultValue) : CustomPP<int>(key, defaultValue)
{
    public override int Value { get => Show.Preferences.Get(Key, DefaultValue); set => Show.Preferences.Set(Key, value); }
}

public sealed class StringPP(string key, string defaultValue = "") : CustomPP<string>(key, defaultValue)
{
    public override string Value { get => Show.Preferences.Get(Key, DefaultValue); set => Show.Preferences.Set(Key, value); }
}
