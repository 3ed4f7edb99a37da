using System.Text.Json.Nodes;
using Cairnfall.App.Match;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Services;

/// <summary>Everything that a bug report tells, taken in one moment. All of it is plain text except the logs, which are HTML.</summary>
public sealed class BugReportData(BugReportUserInput input, PlayerSaveModel player, byte[]? png)
{
    public string Comment { get; } = input.Comment;
    public string AccountId { get; } = player.AccountID ?? "";
    public string Nickname { get; } = player.Nickname;
    public string Logs { get; } = input.WithLogs && PerShow<LogListener>.Current is { IsActive: true } log ? log.GetLogs() : "Not attached";
    public string FrameDump { get; } = input.WithFrame ? KelSimulation.Frame?.Print() ?? "" : "";

    /// <summary>A PNG file in Base64; null when it is not attached.</summary>
    public string? Screenshot { get; } = input.WithScreen && png is not null ? Convert.ToBase64String(png) : null;

    public string SaveJson { get; } = WithoutToken(player.GetSaveJson());
    public string OpenedScenes { get; } = Lines(Show.Scenes.Loaded.Select(scene => scene.Name));

    public string Simulation { get; } = OfMatch(frame =>
        [$"Tick: {frame.Number}", $"Time: {KelSimulation.SimulationTime}", $"Over: {KelSimulation.IsGameOver}"]);

    public string RuntimeConfig { get; } = OfMatch(frame => Describe(frame.RuntimeConfig));

    public string MapConfiguration { get; }
        = OfMatch(frame => frame.RuntimeConfig.proceduralMap.modules.Select((module, index) => $"{index}: {module.moduleName}"));

    public string DynamicMap { get; } = OfMatch(frame => LoadedModules(frame));

    public string Map { get; } = OfMatch(frame => frame.Find<SimMap>(frame.Map) is { } map
        ? [$"Colliders: {map.Colliders.Count}", $"Templates: {map.Templates.Count}", $"Grid: {map.GridSizeX} x {map.GridSizeY}"]
        : []);

    public string MapEntities { get; } = OfMatch(frame => MapEntitiesOf(frame));

    public string EntityViews { get; }
        = Lines(KelEntityViewUpdater.Instance?.ActiveViews.Select(view => $"{view.Key}: {view.Value.Object.Name}") ?? []);

    private static string Lines(IEnumerable<string> lines) => string.Join('\n', lines);

    private static string OfMatch(Func<Frame, IEnumerable<string>> describe)
        => KelSimulation.Frame is { } frame ? Lines(describe(frame)) : "";

    private static string WithoutToken(string save)
    {
        if (save.Length == 0)
            return save;
        var members = JsonNode.Parse(save)!.AsObject();
        members.Remove(nameof(PlayerSave.Token));
        return members.ToJsonString();
    }

    /// <summary>The bytes rebuild the whole configuration; the other lines are for the reader.</summary>
    private static string[] Describe(RuntimeConfig config) =>
    [
        $"Seed: {config.Seed}",
        $"GameMode: {config.CurrentGameMode}",
        $"GameStage: {config.GameStage}",
        $"Difficulty: {config.difficulty.baseLevel}",
        $"Players: {config.targetPlayerCount}, of them bots: {config.bots.Length}",
        $"Enemies: {string.Join(", ", config.possibleNpcs)}",
        $"Bytes: {Convert.ToBase64String(Sim.RuntimeConfig.ToByteArray(config))}",
    ];

    private static List<string> LoadedModules(Frame frame)
    {
        var loaded = frame.Global.DynamicMapData;
        return [.. Enumerable.Range(loaded.from, loaded.to - loaded.from)
            .Select(index => $"{index}: at {loaded.GetModuleByGlobalIndex(frame, index).offset.Z}")];
    }

    private static List<string> MapEntitiesOf(Frame frame)
    {
        var lines = new List<string>();
        foreach (var thing in frame.Each<MapEntity>())
            lines.Add($"{thing.Entity}: module {thing.Value.moduleIndex}, place {thing.Value.place}");
        return lines;
    }
}
