using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.RegularExpressions;
using Cairnfall.App.Save;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Together;

/// Fixture: the real program in a process of its own, with a small window and a save that has finished the tutorial.
internal sealed class RunningProgram : IDisposable
{
    private static readonly string file = Path.Combine(AppContext.BaseDirectory, "Cairnfall.dll");

    private readonly string folder = Directory.CreateTempSubdirectory("cairnfall-").FullName;
    private readonly ConcurrentQueue<string> lines = new();
    private Process? process;

    public RunningProgram()
    {
        using var visit = new Visit(new FolderDisk(folder));
        visit.Wait(3);
        Show.Life.Quit();
        visit.Wait(0.05);
    }

    public string Folder => folder;

    /// Standard output and standard error so far.
    public string Output => string.Join('\n', lines);

    /// As it stands in the data folder.
    public PlayerSave Save => Json.Read<PlayerSave>(Preferences.Peek(new FolderDisk(folder), PlayerSaveModel.SaveKey))!;

    public void Start(string options, bool isMuted = true)
    {
        string[] words = [file, .. $"{options}{(isMuted ? " --mute" : "")} --quality 0 --size 640x360".Split(' '), "--data", folder];
        process = Process.Start(new ProcessStartInfo("dotnet", words)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["LP_NUM_THREADS"] = "2" },
        })!;
        process.OutputDataReceived += Note;
        process.ErrorDataReceived += Note;
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
    }

    /// Waits for the pattern in the output; gives its first group.
    public string Read(string pattern)
    {
        Wait(() => Regex.IsMatch(Output, pattern));
        return Regex.Match(Output, pattern).Groups[1].Value;
    }

    public void Wait(Func<bool> condition)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(100))
            Assert.True(watch.Elapsed < Machine.Patience && !process!.HasExited, $"Waited in vain.\n{Output}");
    }

    public int WaitForExitCode()
    {
        Assert.True(process!.WaitForExit(Machine.Patience), Output);
        process.WaitForExit();
        return process.ExitCode;
    }

    /// A termination signal counts as closing the window.
    public int Close()
    {
        Process.Start("sh", ["-c", $"kill {process!.Id}"]).WaitForExit();
        return WaitForExitCode();
    }

    public void Dispose()
    {
        process?.Kill();
        process?.WaitForExit();
        process?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void Note(object sender, DataReceivedEventArgs line) => lines.Enqueue(line.Data ?? "");
}
