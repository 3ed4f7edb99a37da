using System.Diagnostics;

namespace Cairnfall.Stage.Tests;

/// <summary>Runs the gallery as a separate process: a window belongs to one thread, and tests change theirs.</summary>
internal static class Gallery
{
    private static readonly string Program = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory,
        "../../../../Gallery/bin", new DirectoryInfo(AppContext.BaseDirectory).Parent!.Name, "net10.0/Cairnfall.Gallery.dll"));

    public static (int Code, string Says) Run(params string[] options) => Run(null, options);

    public static (int Code, string Says) Run(string? display, string[] options)
    {
        HiddenScreen.Enter();
        var start = new ProcessStartInfo("dotnet", [Program, .. options]) { RedirectStandardOutput = true, RedirectStandardError = true };
        if (display is not null)
            start.Environment["DISPLAY"] = display;

        // Makes the driver strict: it then draws nothing into a framebuffer that is not complete by the letter of OpenGL 3.3.
        start.Environment["MESA_EXTENSION_OVERRIDE"] = "-GL_ARB_ES2_compatibility";
        using var process = Process.Start(start)!;
        var errors = process.StandardError.ReadToEndAsync();
        var says = process.StandardOutput.ReadToEnd() + errors.Result;
        process.WaitForExit();
        return (process.ExitCode, says);
    }
}
