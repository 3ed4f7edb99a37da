using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

public static class EventParameters
{
    public static bool ParameterExists(this AnalyticsEvent analyticsEvent, string name) => analyticsEvent.Parameters.ContainsKey(name);
}
