using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Services;

public sealed class DeveloperTests : IDisposable
{
    private readonly Visit visit = new("--match", "first-fight");

    public DeveloperTests() => visit.Wait(2);

    public void Dispose() => visit.Dispose();

    [Fact]
    public void A_bug_report_carries_the_match_but_no_markup_of_the_player_and_no_token()
    {
        StartMatch();
        var log = Records.Log();
        AppLog.LogWarning("<img src=x>");
        Visit.Get<WindowFactory>().CreateWindow<BugReporterWindow>().Show();
        visit.Wait(0.5);
        Show.Scenes.Find<TextField>()!.BeginEditing();
        Show.Devices.Type("../a <script>b");
        visit.Press(Key.Enter);
        visit.Click("Match");
        visit.Click("Send");
        visit.Wait(0.5);

        var path = log.Single(line => line.Contains("Upload file path: ")).Split(": ")[^1];
        Assert.Matches(@"^BugReports_v2/ascriptb_\d+\.html$", path);
        var page = Show.Files.ReadText($"storage/{path}")!;
        Assert.All(["../a &lt;script&gt;b", "&lt;img src=x&gt;", "SaveVersion", "SimTransform", "0: start-landing", "Screen not attached"],
            part => Assert.Contains(part, page));
        Assert.All(["<script", "<img", "&quot;Token&quot;"], part => Assert.DoesNotContain(part, page));
        Assert.False(Visit.TopWindow is BugReporterWindow);
        Assert.Empty(visit.Errors);
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(1, "start-landing")]
    public void The_name_of_the_module_shows_only_for_a_developer(int preference, string? name)
    {
        Show.Preferences.Set("Dev.ModuleName", preference);
        StartMatch();
        Assert.Equal(name, Show.Scenes.Find<ModuleNameLabel>()?.Text.Text);
    }

    [Fact]
    public void The_developers_window_turns_its_tabs_and_copies_the_build()
    {
        var told = new List<string>();
        Visit.Get<WindowFactory>().CreateWindow<DevOptionsWindow>(window =>
        {
            window.Buttons.CreateButton("Win", () => told.Add("win"));
            window.Buttons.CreateTab("More");
            window.Buttons.CreateToggle("Slow", isOn: false, on => told.Add($"slow {on}"));
        }).Show();
        visit.Wait(5);
        Assert.Equal(20, Show.Scenes.Find<FpsCounter>()!.FramesPerSecond);
        foreach (var button in new[] { "Win", "More", "Slow", "Build", "Close" })
            visit.Click(button);

        Assert.Equal(["win", "slow True"], told);
        Assert.EndsWith(BuildInfo.Id, Show.Device.Clipboard);
        Assert.False(Visit.TopWindow is DevOptionsWindow);
    }

    private void StartMatch()
    {
        Visit.Play();
        visit.Wait(6);
    }
}
