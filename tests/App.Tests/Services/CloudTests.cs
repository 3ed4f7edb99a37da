using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Services;

public sealed class CloudTests
{
    private static LocalServerFunctions Server => Records.StandIn<IServerFunctions, LocalServerFunctions>();

    [Theory]
    [InlineData(200, """{"dateTime":"2031-05-06T07:08:09"}""", "2031")]
    [InlineData(200, "{}", nameof(FunctionErrorType.DataParse))]
    [InlineData(200, "", nameof(FunctionErrorType.DataParse))]
    [InlineData(200, "<html>", nameof(FunctionErrorType.DataParse))]
    [InlineData(500, "ERMEMO", nameof(FunctionErrorType.Maintenance))]
    [InlineData(503, "ERMEMO", nameof(FunctionErrorType.Unknown))]
    [InlineData(500, "other", nameof(FunctionErrorType.Unknown))]
    [InlineData(0, "", nameof(FunctionErrorType.Timeout))]
    public void A_request_for_the_time_has_one_outcome_and_only_a_date_moves_the_clock(int status, string body, string outcome)
    {
        using var visit = new Visit();
        visit.Wait(2);
        Server.IsSilent = status == 0;
        Server.Answer = new ServerAnswer(status == 200 ? ServerResult.Success : ServerResult.StatusError, status, body);
        var told = new List<string>();
        new SyncTimeFunction().SendRequest(answer => told.Add($"{answer.dateTime.Year}"), error => told.Add($"{error}"));
        var cancelled = new SyncTimeFunction();
        cancelled.SendRequest(_ => told.Add("cancelled"), _ => told.Add("cancelled"));
        cancelled.Cancel();
        Assert.Empty(told);

        visit.Wait(6);
        Assert.Equal([outcome], told);
        Assert.InRange((ServerTime.Now - (outcome == "2031" ? new DateTime(2031, 5, 6) : Show.Device.Now)).TotalDays, -1, 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_a_first_start_with_an_answer_is_reported_and_a_silent_server_holds_nothing_up(bool fails)
    {
        var disk = new MemoryDisk();
        using (var visit = new Visit(disk, fails ? ["--fail", "server"] : []))
        {
            visit.Wait(2);
            Assert.Equal([SceneName.MainScene, SceneName.Camp], SceneManagerHelper.GetLoadedScenes());
            visit.Wait(5);
            Assert.Equal(fails ? 0 : 1, visit.Events("FirstAppStartWithInternet").Count);
            Assert.Equal(fails, visit.Errors.Exists(error => error.Contains("Request timeout")));
            Assert.Null(Visit.TopWindow);
        }
        using var next = new Visit(disk);
        next.Wait(2);
        Assert.Empty(next.Events("FirstAppStartWithInternet"));
    }

    [Theory]
    [InlineData("Reports/26-01-02 10:00_a.json", "", "storage/Reports/26-01-021000_a.json")]
    [InlineData("Reports/../../preferences.json", "", null)]
    [InlineData("Reports/. ./x", "", null)]
    [InlineData("/etc/x", "", null)]
    [InlineData("Reports/a", "start", null)]
    [InlineData("Reports/a", "upload", null)]
    public void An_upload_answers_once_and_stays_in_its_folder(string path, string failure, string? file)
    {
        using var visit = new Visit();
        visit.Wait(2);
        var storage = Records.StandIn<IFileStorage, LocalFileStorage>();
        storage.FailsToStart = failure == "start";
        storage.FailsToUpload = failure == "upload";
        var told = new List<StorageUploadCallback>();
        StorageClient.Upload(path, "text", told.Add);
        Assert.Empty(told);

        visit.Wait(0.2);
        Assert.Equal(file is null ? WriteOperationStatus.Failed : WriteOperationStatus.Success, Assert.Single(told).Status);
        Assert.Equal(file is null ? 1 : 0, visit.Errors.Count);
        Assert.Equal(file is null ? null : "text", Show.Files.ReadText(file ?? "storage/Reports/a"));
    }
}
