namespace Cairnfall.Stage;

public sealed record WindowOptions
{
    public string Title { get; init; } = "";

    /// 0 by 0 takes most of the screen.
    public int Width { get; init; }
    public int Height { get; init; }

    /// Draws and can be photographed, but nobody sees it.
    public bool IsHidden { get; init; }

    /// Waits for the screen before each new picture, so that none is torn.
    public bool WaitsForScreen { get; init; } = true;
}

/// The computer has nothing to show a window on. The message is for the player.
public sealed class NoScreenException(string message) : Exception(message);
