namespace Cairnfall.App.Shell;

/// The cloud as a whole. Its parts (remote values, server functions …) have interfaces of their own.
public interface ICloudBackend
{
    const string Available = "Available";

    /// None before the dependencies were checked.
    string? ProjectId { get; }

    /// Answers with a status; anything but Available means that there is no cloud.
    void CheckDependencies(Action<string> answer);
}

/// This computer.
public sealed class LocalCloudBackend : ICloudBackend
{
    /// What the next check finds.
    public string Status { get; set; } = ICloudBackend.Available;

    public string? ProjectId { get; private set; }

    public void CheckDependencies(Action<string> answer) => Reply.Later(() =>
    {
        if (Status == ICloudBackend.Available)
            ProjectId = "local";
        answer(Status);
    });
}
