namespace Cairnfall.App.Shell;

/// <summary>The cloud as a whole. Its parts (remote values, server functions …) have interfaces of their own.</summary>
public interface ICloudBackend
{
    const string Available = "Available";

    /// <summary>Null before the dependencies were checked.</summary>
    string? ProjectId { get; }

    /// <summary>Answers with a status; anything but Available means that there is no cloud.</summary>
    void CheckDependencies(Action<string> answer);
}

/// <summary>The local stand-in for the cloud.</summary>
public sealed class LocalCloudBackend : ICloudBackend
{
    /// <summary>The status that the next check reports.</summary>
    public string Status { get; set; } = ICloudBackend.Available;

    public string? ProjectId { get; private set; }

    public void CheckDependencies(Action<string> answer) => Reply.Later(() =>
    {
        if (Status == ICloudBackend.Available)
            ProjectId = "local";
        answer(Status);
    });
}
