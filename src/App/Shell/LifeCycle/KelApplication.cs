namespace Cairnfall.App.Shell;

/// Whether somebody is there.
public static class KelApplication
{
    /// Never false again.
    public static bool IsQuitting { get => PerShow<State>.Current.IsQuitting; internal set => PerShow<State>.Current.IsQuitting = value; }

    public static bool HasFocus { get => PerShow<State>.Current.HasFocus; internal set => PerShow<State>.Current.HasFocus = value; }

    private sealed class State
    {
        public bool IsQuitting { get; set; }
        public bool HasFocus { get; set; }
    }
}
