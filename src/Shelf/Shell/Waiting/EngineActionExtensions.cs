namespace Cairnfall.Shelf;

/// <summary>Invokes an action if it is not null, and returns whether it did.</summary>
public static class EngineActionExtensions
{
    public static bool Dispatch(this Action? action)
    {
        action?.Invoke();
        return action is not null;
    }

    public static bool Dispatch<T>(this Action<T>? action, T value)
    {
        action?.Invoke(value);
        return action is not null;
    }

    public static bool Dispatch<T1, T2>(this Action<T1, T2>? action, T1 first, T2 second)
    {
        action?.Invoke(first, second);
        return action is not null;
    }

    public static bool Dispatch<T1, T2, T3>(this Action<T1, T2, T3>? action, T1 first, T2 second, T3 third)
    {
        action?.Invoke(first, second, third);
        return action is not null;
    }
}
