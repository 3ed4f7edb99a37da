using System.Text.Json.Nodes;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Services;

/// <summary>What the services have recorded in the running visit.</summary>
internal static class Records
{
    /// <summary>The analytics events of this name, as the diary has them.</summary>
    public static List<JsonObject> Events(this Visit visit, string name)
    {
        visit.Wait(0.05);
        return Diary().FindAll(line => (string?)line["event"] == name);
    }

    public static List<JsonObject> Diary()
        => [.. Show.Files.ReadText(EventDiary.FileName)!.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(Parse)];

    /// <summary>"name=value name=value", in the order of the event.</summary>
    public static string Describe(this JsonObject line)
        => string.Join(' ', line.Where(value => value.Key != "event").Select(value => $"{value.Key}={value.Value}"));

    /// <summary>Collects the lines of the application's log from now on.</summary>
    public static List<string> Log()
    {
        var lines = new List<string>();
        AppLog.OnNewLog += (line, _, _) => lines.Add(line);
        return lines;
    }

    public static bool IsStandInShown => Show.Scenes.FindAll<Canvas>().Any(canvas => canvas.Object.Name == "Stand-in");

    public static TStandIn StandIn<TService, TStandIn>() where TService : class where TStandIn : TService
        => (TStandIn)Visit.Get<TService>();

    public static void Press(this Visit visit, Key key)
    {
        Show.Devices.Press(key);
        visit.Wait(0.05);
        Show.Devices.Release(key);
        visit.Wait(0.05);
    }

    /// <summary>Runs the visit's first frames, until the root context has chosen the stand-ins and before the boot has used them.</summary>
    public static void WaitForRoot(this Visit visit)
        => visit.Wait(() => PerShow<ContextTree>.Current.FindShared(typeof(IStore)) is not null);

    private static JsonObject Parse(string line) => JsonNode.Parse(line)!.AsObject();
}
