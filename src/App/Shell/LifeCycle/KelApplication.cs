using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The application's focus and quit state.</summary>
public static class KelApplication
{
    /// <summary>Once true, it stays true.</summary>
    public static bool IsQuitting { get => PerShow<State>.Current.IsQuitting; internal set => PerShow<State>.Current.IsQuitting = value; }

    /// <summary>Read from the stage, since the window reports its first focus before the application can listen.</summary>
    public static bool HasFocus => Show.Life.HasFocus;

    private sealed class State
    {
        public bool IsQuitting { get; set; }
    }
}
