namespace Cairnfall.App.Shell;

/// What a popup with one button says and does.
public sealed record UniversalPopupSettings
{
    /// The sorting order of a popup that tells of a failure: above the loading screen, tooltips and lessons.
    public const int FailureOrder = 200;

    public string Title { get; init; } = "";
    public string Message { get; init; } = "";
    public string ButtonText { get; init; } = "";
    public bool CloseButtonEnabled { get; init; }
    public Action? ClickAction { get; init; }

    /// Only carried along: the popup never calls it.
    public Action? HideAction { get; init; }

    /// Above everything of a lower order; null leaves the popup among the other windows.
    public int? SortingOrder { get; init; }

    /// Closes when a full-screen window opens by itself.
    public bool YieldsToScreens { get; init; }

    /// Seconds between the click and the hiding; a spinner shows meanwhile.
    public float HidePopupDelay { get; init; }

    public bool IsEmpty => Title.Length == 0 && Message.Length == 0;
}
