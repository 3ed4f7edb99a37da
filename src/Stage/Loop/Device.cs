using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Cairnfall.Stage;

/// <summary>Facts about the machine and the program. All but the time stay the same for the whole run.</summary>
public sealed class Device(FileStore files)
{
    private const string IdFile = "device-id";

    private string? id;

    public string Name { get; } = Environment.MachineName;
    public string System { get; } = RuntimeInformation.OSDescription;
    public int Processors { get; } = Environment.ProcessorCount;
    public int MemoryMegabytes { get; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    public string Version { get; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "";

    /// <summary>Set by the program from its start options, before the first frame.</summary>
    public bool IsDevelopment { get; set; }

    /// <summary>False once the window has found that the processor does the drawing.</summary>
    public bool HasGraphicsCard { get; set; } = true;

    /// <summary>Tests and benchmarks replace it, so that they play on the same day whenever they run.</summary>
    public Func<DateTime> Calendar { get; set; } = static () => DateTime.UtcNow;

    /// <summary>The date and time in UTC, so that neither a journey nor the end of summer time moves it.</summary>
    public DateTime Now => Calendar();

    /// <summary>Generated once and stored: the same in every run with this data folder.</summary>
    public string Id => id ??= files.ReadText(IdFile) ?? DrawId();

    /// <summary>Without a window it lasts only as long as the show.</summary>
    public string Clipboard
    {
        get => Show.Current.Screen?.Clipboard ?? field;
        set
        {
            field = value;
            Show.Current.Screen?.Clipboard = value;
        }
    } = "";

    /// <summary>http and https only; anything else is refused and logged. Without a window the address is only logged.</summary>
    public void OpenWebPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
        {
            Show.Log.Warning($"Not a web page: '{address}'.");
            return;
        }
        Show.Log.Info($"Opening {page.AbsoluteUri}");
        if (Show.Current.Screen is not null)
            Show.Log.Run(() => Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose());
    }

    private string DrawId()
    {
        var drawn = Guid.NewGuid().ToString("N");
        files.Write(IdFile, drawn);
        return drawn;
    }
}
