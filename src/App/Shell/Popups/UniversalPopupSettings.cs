namespace Cairnfall.App.Shell;

/// <summary>What a popup with one button says and does.</summary>
public sealed record UniversalPopupSettings
{
    /// <summary>The sorting order of a popup that tells of a failure: above the loading screen, tooltips and lessons.</summary>
    public const int FailureOrder = 200;

    public string Title { get; init; } = "";
    public string Message { get; init; } = "";
    public string ButtonText { get; init; } = "";
    public bool CloseButtonEnabled { get; init; }
    public Action? ClickAction { get; init; }

    /// <summary>The popup never calls it.</summary>
    public Action? HideAction { get; init; }

    /// <summary>Above everything of a lower order; null leaves the popup among the other windows.</summary>
    public int? SortingOrder { get; init; }

    /// <summary>Closes when a full-screen window opens by itself.</summary>
    public bool YieldsToScreens { get; init; }

    /// <summary>Seconds between the click and the hiding; a spinner shows meanwhile.</summary>
    public float HidePopupDelay { get; init; }

    public bool IsEmpty => Title.Length == 0 && Message.Length == 0;
}
