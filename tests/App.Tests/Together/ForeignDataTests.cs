using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Rooms;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Tests.Together.Machine;

namespace Cairnfall.App.Tests.Together;

/// <summary>What the other player's program has written is checked before it is used.</summary>
[Collection<RealTime>]
public sealed class ForeignDataTests
{
    private const string Start = """["modules/start-landing"]""";

    [Theory]
    [InlineData(1, Start, null)]
    [InlineData(0, Start, "The game mode 0 is unknown.")]
    [InlineData(257, Start, "The game mode 257 is unknown.")]
    [InlineData(1, "[]", "The map is empty.")]
    [InlineData(1, "null", "The map is empty.")]
    [InlineData(1, "[1,", "The map cannot be read.")]
    [InlineData(1, "[null]", "The map has an unknown module.")]
    [InlineData(1, """["modules/start-landing", "../dash/roll"]""", "The map has an unknown module.")]
    public void A_rooms_mode_and_map_are_taken_only_if_they_exist(int mode, string map, string? fault)
        => Assert.Equal(fault, Read(new PropertyTable { ["GameMode;"] = mode, ["Map"] = map }).Fault);

    [Fact]
    public void A_property_of_another_type_counts_as_absent()
        => Assert.Equal(new RoomMatch(null, null), Read(new PropertyTable { ["GameMode;"] = "1", ["Map"] = 7 }));

    [Fact]
    public void A_rooms_name_cannot_steer_the_reports_path()
        => Assert.Equal(".._.._a_b_c-1_", SimulationDesyncReport.Safe(@"../../a\b c-1é"));

    [Theory]
    [InlineData(1 << 24, GameModeId.BossFightMode, "skirmish", "targetPlayerCount")]
    [InlineData(2, GameModeId.WavesOfEnemiesMode, "skirmish", "CurrentGameMode")]
    [InlineData(2, GameModeId.BossFightMode, "std-fallen-orchard", "proceduralMap")]
    public void A_configuration_that_is_unsound_or_not_the_rooms_is_refused_by_name(int players, GameModeId mode, string last, string field)
    {
        using var show = new Show();
        using var host = RoomHost.Open(StartOptions.Read("--host", "0"))!;
        using var client = new RoomClient();
        client.Connect(host.Server.HostSettings, "forger");
        Serve(client, () => client.IsConnected);
        var properties = RoomMatch.Write(GameModeId.BossFightMode, ["modules/start-landing", "modules/skirmish"]);
        properties.Merge(new PropertyTable { ["C0"] = new MatchmakingConfig().MatchmakingVersion, ["C1"] = 1 });
        var options = new RoomOptions { Lobby = "coopLobby", LobbyKeys = ["C0", "C1"], Plugin = MatchServer.Name };
        client.CreateRoom("forged", options, properties);
        Serve(client, () => client.IsInRoom);
        using var exchange = new RoomExchange(client);
        exchange.Offer(new RuntimeConfig
        {
            targetPlayerCount = players,
            CurrentGameMode = mode,
            difficulty = new Difficulty { baseLevel = 1 },
            proceduralMap = new([Module("start-landing"), Module(last)]),
        });

        using var guest = Guest(host.Port);
        RefusalTests.AssertTold(guest, "This match cannot be played together.");
        Assert.DoesNotContain(field, guest.Popups.Single());
        Assert.Contains($"{field}: ", guest.Said.Last());

        static SimulationMapModule Module(string name) => new(name, SimulationAssets.Find<MapModuleConfig>($"modules/{name}")!.Map);
    }

    internal static void Serve(RoomClient client, Func<bool> until) => Assert.True(SpinWait.SpinUntil(() =>
    {
        client.Service();
        return until();
    }, Patience));

    private static RoomMatch Read(PropertyTable properties)
        => RoomMatch.Read(properties, ModulesAdditionalDataConfig.From(SimulationAssets.All));
}
