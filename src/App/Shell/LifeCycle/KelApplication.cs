namespace Cairnfall.App.Shell;

/// The application's focus and quit state.
public static class KelApplication
{
    /// Once true, it stays true.
    public static bool IsQuitting { get => PerShow<State>.Current.IsQuitting; internal set => PerShow<State>.Current.IsQuitting = value; }

    public static bool HasFocus { get => PerShow<State>.Current.HasFocus; internal set => PerShow<State>.Current.HasFocus = value; }

    private sealed class State
    {
        public bool IsQuitting { get; set; }
        public bool HasFocus { get; set; }
    }
}
