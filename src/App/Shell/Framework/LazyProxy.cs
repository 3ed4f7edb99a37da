using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// A value that arrives later, once.
public sealed class LazyProxy<T>
{
    private Action<T>? callbacks;

    public bool HasValue { get; private set; }

    /// Whatever is there, set or not.
    public T? ValueUnsafe { get; private set; }

    public void SetValue(T value)
    {
        if (HasValue)
        {
            Show.Log.Error($"Setting value inside LazyProxy<{typeof(T).Name}> twice is not permitted.");
            return;
        }
        (ValueUnsafe, HasValue) = (value, true);
        var waiting = callbacks;
        callbacks = null;
        waiting?.Invoke(value);
    }

    /// At once, or as soon as it is there.
    public void GetValue(Action<T> callback)
    {
        if (HasValue)
            callback(ValueUnsafe!);
        else
            callbacks += callback;
    }
}
