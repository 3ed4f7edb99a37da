using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// A value that arrives later, once.
public sealed class LazyProxy<T>
{
    private Action<T>? callbacks;

    public bool HasValue { get; private set; }

    /// The value, or default while it is not set.
    public T? ValueUnsafe { get; private set; }

    public void SetValue(T value)
    {
        if (HasValue)
        {
            Show.Log.Error($"Setting value inside LazyProxy<{typeof(T).Name}> twice is not permitted.");
            return;
        }
        ValueUnsafe = value;
        HasValue = true;
        var waiting = callbacks;
        callbacks = null;
        waiting?.Invoke(value);
    }

    /// Calls back at once if the value is set, otherwise when it is.
    public void GetValue(Action<T> callback)
    {
        if (HasValue)
            callback(ValueUnsafe!);
        else
            callbacks += callback;
    }
}
