using System.Net;
using System.Runtime.InteropServices;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Services;

/// <summary>A bug report as one HTML page. Every inserted text is escaped: a comment, a nickname or a log line may hold anything.</summary>
public static class BugReportPage
{
    private const int LettersOfComment = 30;

    private const string Head = """
        <!DOCTYPE html><meta charset="utf-8"><title>BUG REPORT</title>
        <style>
        body { background: #241A38; color: #E3E0F5; font-family: sans-serif }
        a { color: #7CC8FF } pre { white-space: pre-wrap; overflow-wrap: anywhere }
        td, th { border: 1px solid #4A3F63; padding: 8px; text-align: left; vertical-align: top }
        </style>
        """;

    public static string FileName(string comment)
    {
        var start = (comment.Length == 0 ? "No comment" : comment).Take(LettersOfComment);
        return $"{string.Concat(start.Where(letter => char.IsLetterOrDigit(letter) || letter is '-' or '_'))}_{DateTime.UtcNow.Ticks}.html";
    }

    public static string Write(BugReportData report) => string.Join('\n',
        Head,
        "<h1>BUG REPORT</h1>",
        Text(report.Comment),
        Table(("Build", Text(Build())), ("Device", Text(Device())), ("Game", Game(report)), ("Simulation", Text(report.Simulation))),
        Section("Logs", report.Logs),
        Section("Save", Text(report.SaveJson)),
        Section("RuntimeConfig", Text(report.RuntimeConfig)),
        Section("Map", Table(("MapConfiguration", Text(report.MapConfiguration)), ("DynamicMap", Text(report.DynamicMap)),
            ("Map", Text(report.Map)), ("MapEntities", Text(report.MapEntities)), ("EntityViewUpdater", Text(report.EntityViews)))),
        Section("Frame", Text(report.FrameDump)),
        Section("Opened scenes", Text(report.OpenedScenes)),
        report.Screenshot is { } picture ? $"""<img src="data:image/png;base64,{picture}">""" : "Screen not attached");

    private static string Build() => $"""
        Version: {Show.Device.Version}
        Build: {BuildInfo.Id}
        Engine: {RuntimeInformation.FrameworkDescription}
        Platform: {RuntimeInformation.RuntimeIdentifier}
        Commit: {BuildInfo.CommitHash}
        Server: {CloudRefs.App?.ProjectId}
        """;

    private static string Device() => $"""
        Model: {RuntimeInformation.OSArchitecture}
        Name: {Show.Device.Name}
        Type: Desktop
        Id: {Show.Device.Id}
        OS: {Show.Device.System}
        CPU: {Show.Device.Processors} processors
        GPU: {(Show.Current.Screen as DesktopWindow)?.GraphicsName}
        RAM: {Show.Device.MemoryMegabytes / 1024} GB
        """;

    private static string Game(BugReportData report)
    {
        var user = CloudRefs.Auth?.CurrentUser;
        return $"Account: {Link("accounts/", report.AccountId)}<br>User: {Link("userAccountMap/", user?.Id ?? "")}" + Text($"""
            Auth providers: {string.Join(", ", user?.Providers ?? [])}
            Nickname: {report.Nickname}
            ServerTime: {ServerTime.Now}
            PlayTime: {Show.Clock.Now:0.0}
            RealtimeSinceStartup: {Show.Clock.Real:0.0}
            """);
    }

    private static string Link(string folder, string id)
        => $"""<a href="{Escape(CloudRefs.Config.DatabaseAddress + folder + Uri.EscapeDataString(id))}">{Escape(id)}</a>""";

    private static string Table(params (string Title, string Html)[] columns)
        => $"<table><tr>{string.Concat(columns.Select(column => $"<th>{column.Title}</th>"))}</tr>"
            + $"<tr>{string.Concat(columns.Select(column => $"<td>{column.Html}</td>"))}</tr></table>";

    private static string Section(string title, string html) => $"<h2>{title}</h2>{html}";
    private static string Text(string text) => $"<pre>{Escape(text)}</pre>";
    private static string Escape(string text) => WebUtility.HtmlEncode(text);
}
