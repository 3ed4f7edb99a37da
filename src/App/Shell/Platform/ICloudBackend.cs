namespace Cairnfall.App.Shell;

/// The cloud as a whole. Its parts (remote values, server functions …) have interfaces of their own.
public interface ICloudBackend
{
    const string Available = "Available";

    /// Null before the dependencies were checked.
    string? ProjectId { get; }

    /// Answers with a status; anything but Available means that there is no cloud.
    void CheckDependencies(Action<string> answer);
}

/// The local stand-in for the cloud.
public sealed class LocalCloudBackend : ICloudBackend
{
    /// The status that the next check reports.
    public string Status { get; set; } = ICloudBackend.Available;

    public string? ProjectId { get; private set; }

    public void CheckDependencies(Action<string> answer) => Reply.Later(() =>
    {
        if (Status == ICloudBackend.Available)
            ProjectId = "local";
        answer(Status);
    });
}
