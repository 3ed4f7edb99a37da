using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Runs a callback and logs its exception, so that one failure does not stop the others.</summary>
internal static class Careful
{
    public static void Run<T>(T thing, Action<T> action) where T : notnull
    {
        try
        {
            action(thing);
        }
        catch (Exception exception)
        {
            Show.Log.Exception(exception, (thing as Delegate)?.Method.DeclaringType?.FullName ?? thing.GetType().FullName);
        }
    }
}
