using Cairnfall.Stage;

namespace Cairnfall.App;

/// A switch in the device's preferences. It caches nothing: all handles on one key agree.
public sealed class BoolPP(string key, bool defaultValue)
{
    public bool Value
    {
        get => Show.Preferences.Get(key, defaultValue ? 1 : 0) > 0;
        set => Show.Preferences.Set(key, value ? 1 : 0);
    }

    public static implicit operator bool(BoolPP preference) => preference.Value;
}
