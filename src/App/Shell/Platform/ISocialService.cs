namespace Cairnfall.App.Shell;

/// <summary>The social service: it counts events and knows which link led to an installation.</summary>
public interface ISocialService
{
    bool IsInitialized { get; }
    bool LogsEventsByItself { get; set; }

    /// <summary>Every caller is answered, however often it is called.</summary>
    void Start(Action done);

    /// <summary>Reports that the application was opened.</summary>
    void Activate();

    void LogEvent(string name, IReadOnlyDictionary<string, object> values);

    /// <summary>Answers the address of the link that led to this installation, or null.</summary>
    void FetchDeferredLink(Action<string?> answer);
}

/// <summary>Starts within a frame, only counts what it is told, and knows no link.</summary>
public sealed class LocalSocialService : ISocialService
{
    /// <summary>Answers, but stays uninitialised.</summary>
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
