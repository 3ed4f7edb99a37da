using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A value that arrives later, once.</summary>
public sealed class LazyProxy<T>
{
    private Action<T>? callbacks;

    public bool HasValue { get; private set; }

    /// <summary>The value, or default while it is not set.</summary>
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

    /// <summary>Calls back at once if the value is set, otherwise when it is.</summary>
    public void GetValue(Action<T> callback)
    {
        if (HasValue)
            callback(ValueUnsafe!);
        else
            callbacks += callback;
    }
}
