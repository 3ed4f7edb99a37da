namespace Cairnfall.Stage;

/// <summary>Focus and quit events. Closing a focused window raises focus lost, then quitting, then stores the preferences.</summary>
public sealed class Life(Log log)
{
    private volatile bool quitting;

    /// <summary>What the window reported last; null until its first report.</summary>
    private bool? focus;

    /// <summary>True until the window reports otherwise, so a show without a window always has it.</summary>
    public bool HasFocus => focus ?? true;

    /// <summary>The show ends with this frame.</summary>
    public bool IsQuitting => quitting;

    /// <summary>The quit events have run and the preferences are stored; no further frame runs.</summary>
    public bool IsOver { get; internal set; }

    public event Action<bool>? FocusChanged;
    public event Action? Quitting;

    /// <summary>An exception that nothing caught ends the process after this. Raised on the failing thread, which may be any.</summary>
    public event Action<Exception>? Dying;

    /// <summary>Raised only on systems that report it.</summary>
    public event Action? LowMemory;

    /// <summary>Ends the show with this frame. The window's close button does the same; may be called inside a click.</summary>
    public void Quit() => quitting = true;

    /// <summary>Called by the window in step 2.</summary>
    public void SetFocus(bool hasFocus)
    {
        if (hasFocus == focus)
            return;
        focus = hasFocus;
        log.Run(FocusChanged, hasFocus);
    }

    public void TellDying(Exception exception) => log.Run(Dying, exception);

    public void TellLowMemory() => log.Run(LowMemory);

    internal void SayGoodbye()
    {
        SetFocus(false);
        log.Run(Quitting);
    }
}
