namespace Cairnfall.App.Shell;

/// The service that attributes where players come from.
public interface ISocialService
{
    bool IsInitialized { get; }

    /// Every call gets its callback.
    void Start(Action done);

    /// Reports that the application was opened.
    void Activate();

    bool LogsEventsByItself { get; set; }
}

/// The local stand-in for the social service: starts within a frame and sends nothing.
public sealed class LocalSocialService : ISocialService
{
    /// Start calls back, but IsInitialized stays false.
    public bool FailsToStart { get; set; }

    public bool IsInitialized { get; private set; }
    public bool LogsEventsByItself { get; set; }
    public int Activations { get; private set; }

    public void Start(Action done) => Reply.Later(() =>
    {
        IsInitialized = !FailsToStart;
        done();
    });

    public void Activate() => Activations++;
}
