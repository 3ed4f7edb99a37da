namespace Cairnfall.Stage;

/// Facts about the machine and the program. They stay the same for the whole run.
public sealed record Device
{
    public string Name { get; init; } = Environment.MachineName;

    /// The same in every run on this machine and for this user.
    public string Id { get; init; } = "";
    public string System { get; init; } = "";
    public int Processors { get; init; } = Environment.ProcessorCount;
    public int MemoryMegabytes { get; init; }
    public string Version { get; init; } = "";
    public bool IsDevelopment { get; init; }

    /// http and https only; anything else is refused with a line in the log.
    public void OpenWebPage(string address) => throw new NotImplementedException();
}
