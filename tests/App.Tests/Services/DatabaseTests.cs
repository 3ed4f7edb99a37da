using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Shelf;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Services;

public sealed class DatabaseTests
{
    private static readonly DatabaseReference saves = new("saves");

    private static LocalRealtimeDatabase Database => Records.StandIn<IRealtimeDatabase, LocalRealtimeDatabase>();

    [Fact]
    public void Records_are_pushed_updated_and_read_back_in_the_next_run_with_their_place()
    {
        var disk = new MemoryDisk();
        DatabaseReference? place;
        using (var visit = new Visit(disk))
        {
            visit.Wait(2);
            place = RealtimeDatabaseClient.Push(saves, new PlayerSave { Nickname = "Ash", Trophies = 3 }, null);
            RealtimeDatabaseClient.UpdateAndForget(place, new Dictionary<string, object?> { ["Trophies"] = 9 });
            visit.Wait(0.2);
        }

        using var next = new Visit(disk);
        next.Wait(2);
        List<PlayerSave>? found = null;
        RealtimeDatabaseClient.Read<PlayerSave>(new DatabaseQuery(saves), answer => found = answer.Result);
        next.Wait(0.2);
        var save = Assert.Single(found!);
        Assert.Equal(("Ash", 9, place), (save.Nickname, save.Trophies, save.Reference));
    }

    [Theory]
    [InlineData("", "Success Success")]
    [InlineData("elsewhere", "Success NotExist")]
    [InlineData("wrong type", "Success Failed")]
    [InlineData("no place", "Failed Failed")]
    [InlineData("no start", "Failed Failed")]
    [InlineData("faults", "Failed Failed")]
    [InlineData("cancels", "")]
    public void A_write_and_a_read_each_answer_once_and_later(string trouble, string answers)
    {
        using var visit = new Visit();
        visit.Wait(2);
        Database.FailsToStart = trouble == "no start";
        Database.Faults = trouble == "faults";
        Database.Cancels = trouble == "cancels";
        var place = trouble == "no place" ? null : saves;
        var told = new List<Enum>();
        RealtimeDatabaseClient.Write(place, trouble == "wrong type" ? "text" : new PlayerSave(), answer => told.Add(answer.Status));
        RealtimeDatabaseClient.Read<PlayerSave>(trouble == "elsewhere" ? new DatabaseReference("none") : place,
            answer => told.Add(answer.Status));
        Assert.Empty(told);
        visit.Wait(0.3);
        Assert.Equal(answers, string.Join(' ', told));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_write_waits_while_the_connection_is_reset_and_a_stopped_reset_leaves_it_to_the_next(bool isStopped)
    {
        using var visit = new Visit();
        visit.Wait(2);
        var reset = new ResetConnectionWithRealtimeDatabase();
        reset.Run(new CrossStepsData());
        var told = new List<WriteOperationStatus>();
        RealtimeDatabaseClient.Write(saves, "text", answer => told.Add(answer.Status));
        visit.Wait(0.15);
        if (isStopped)
        {
            reset.Terminate();
            visit.Wait(1);
            new ResetConnectionWithRealtimeDatabase().Run(new CrossStepsData());
        }
        Assert.Empty(told);
        visit.Wait(0.5);
        Assert.Equal([WriteOperationStatus.Success], told);
    }

    [Fact]
    public void Numbers_as_keys_are_written_with_a_prefix()
    {
        var text = DicWithEnumKeyConverter<HeroId, int>.Write(new Dictionary<HeroId, int> { [HeroId.Wizard] = 5 });
        Assert.Equal(("""{"Key:3":5}""", 5), (text, DicWithEnumKeyConverter<HeroId, int>.Read(text)![HeroId.Wizard]));
        Assert.Null(IntKeyDicConverter<int>.Read(IntKeyDicConverter<int>.Write(null)));
    }
}
