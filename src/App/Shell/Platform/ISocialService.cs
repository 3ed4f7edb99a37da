namespace Cairnfall.App.Shell;

/// The social service: it counts events and knows which link led to an installation.
public interface ISocialService
{
    bool IsInitialized { get; }
    bool LogsEventsByItself { get; set; }

    /// Every caller is answered, however often it is called.
    void Start(Action done);

    /// Reports that the application was opened.
    void Activate();

    void LogEvent(string name, IReadOnlyDictionary<string, object> values);

    /// Answers the address of the link that led to this installation, or null.
    void FetchDeferredLink(Action<string?> answer);
}

/// Starts within a frame, only counts what it is told, and knows no link.
public sealed class LocalSocialService : ISocialService
{
    /// Answers, but stays uninitialised.
    public bool FailsToStart { get; set; }

    public string? Link { get; set; }
    public bool NeverAnswersLink { get; set; }

    public bool IsInitialized { get; private set; }
    public bool LogsEventsByItself { get; set; }
    public int Activations { get; private set; }
    public int Events { get; private set; }

    public void Start(Action done) => Reply.Later(() =>
    {
        IsInitialized = !FailsToStart;
        done();
    });

    public void Activate() => Activations++;

    public void LogEvent(string name, IReadOnlyDictionary<string, object> values) => Events++;

    public void FetchDeferredLink(Action<string?> answer)
    {
        if (!NeverAnswersLink)
            Reply.Later(() => answer(Link));
    }
}
