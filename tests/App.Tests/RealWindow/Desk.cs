using System.Diagnostics;
using Cairnfall.App.Tests.Together;

namespace Cairnfall.App.Tests.RealWindow;

/// Fixture: the keyboard and mouse of the display, as a running program's window gets them. Places are shares of the window's width
/// and height from its upper left.
internal sealed class Desk
{
    public const string LeftButton = "1";

    private readonly string window = "";

    /// Waits for the window, and gives it the keyboard.
    public Desk(RunningProgram game)
    {
        var found = "";
        game.Wait(() => (found = Send($"search --onlyvisible --pid {game.ProcessId}")) != "", "its window");
        window = found;
        Send($"windowfocus {window}");
        Point(0.5f, 0.25f);
    }

    public void Point(float x, float y)
        => Send($"mousemove --window {window} {(int)(x * RunningProgram.Width)} {(int)(y * RunningProgram.Height)}");

    /// Keys by their names in X, such as "w" or "space".
    public static void Hold(double seconds, params string[] keys) => Hold(seconds, "key", string.Join('+', keys));

    public static void HoldButton(double seconds) => Hold(seconds, "mouse", LeftButton);

    private static void Hold(double seconds, string device, string what)
    {
        Send($"{device}down {what}");
        Thread.Sleep(TimeSpan.FromSeconds(seconds));
        Send($"{device}up {what}");
        Thread.Sleep(50);
    }

    private static string Send(string command)
    {
        using var tool = Process.Start(new ProcessStartInfo("xdotool", command) { RedirectStandardOutput = true })!;
        var answer = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        return answer.Trim();
    }
}
