using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The application's focus and quit state.
public static class KelApplication
{
    /// Once true, it stays true.
    public static bool IsQuitting { get => PerShow<State>.Current.IsQuitting; internal set => PerShow<State>.Current.IsQuitting = value; }

    /// Read from the stage, since the window reports its first focus before the application can listen.
    public static bool HasFocus => Show.Life.HasFocus;

    private sealed class State
    {
        public bool IsQuitting { get; set; }
    }
}
