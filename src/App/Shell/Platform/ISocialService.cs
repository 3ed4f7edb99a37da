namespace Cairnfall.App.Shell;

/// Knows where players come from.
public interface ISocialService
{
    bool IsInitialized { get; }

    /// Whoever asks is answered, however often it is asked.
    void Start(Action done);

    /// The application was opened.
    void Activate();

    bool LogsEventsByItself { get; set; }
}

/// Starts within a frame and tells nobody anything.
public sealed class LocalSocialService : ISocialService
{
    /// Answers, but is not there.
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
