namespace Cairnfall.App.Shell;

/// <summary>An analytics event with its parameters: AnalyticsEvent.Create("GameStart").Parameter("heroID", hero)</summary>
public sealed class AnalyticsEvent
{
    private readonly Dictionary<string, object> parameters = [];
    private readonly List<string> excludedServices = [];

    private AnalyticsEvent(string name) => Name = name;

    /// <summary>In upper camel case.</summary>
    public string Name { get; }

    /// <summary>By name, in lower camel case.</summary>
    public IReadOnlyDictionary<string, object> Parameters => parameters;

    public IReadOnlyList<string> ExcludedServices => excludedServices;

    public static AnalyticsEvent Create(string name) => new(name);

    public AnalyticsEvent Parameter(string name, bool value) => Add(name, value);
    public AnalyticsEvent Parameter(string name, int value) => Add(name, value);
    public AnalyticsEvent Parameter(string name, float value) => Add(name, value);
    public AnalyticsEvent Parameter(string name, string value) => Add(name, value);
    public AnalyticsEvent Parameter(string name, Enum value) => Add(name, value.ToString());

    public AnalyticsEvent DontLogTo(string serviceId)
    {
        excludedServices.Add(serviceId);
        return this;
    }

    private AnalyticsEvent Add(string name, object value)
    {
        parameters.Add(name, value);
        return this;
    }
}
