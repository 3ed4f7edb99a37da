namespace Cairnfall.Sim.Tests.Modes;

/// <summary>Maps on which a match could get stuck are refused when the content loads.</summary>
public class DefinedMapsTest
{
    /// <summary>One letter for each module: a start, a fight, a bridge.</summary>
    [Theory]
    [InlineData("SFF", "")]
    [InlineData("SFBFBF", "")]
    [InlineData("SFFF", "")]
    [InlineData("SSSF", "modules.3: no room or bridge before this module is near enough to load it")]
    [InlineData("SSBFFS", "")]
    public void Every_module_lies_in_the_window_of_a_room_or_bridge(string chain, string refusal)
    {
        var names = chain.Select(letter => letter switch { 'S' => "start-landing", 'F' => "wave-ring", _ => "bridge-planks" }).ToList();
        var modules = names.Distinct().Select(name => (name, File.ReadAllText(Path.Combine(GameFolder.Path, "modules", $"{name}.map"))));
        Assert.Equal(refusal, RefusalOf(GameModeId.WavesOfEnemiesMode, names, [.. modules]));
    }

    [Theory]
    [InlineData(GameModeId.CaptureTheObjectiveMode, "s  Skeleton", "capture", "")]
    [InlineData(GameModeId.BossFightMode, "s  Skeleton", "capture", "a capture room never opens in BossFightMode")]
    [InlineData(GameModeId.BossFightMode, "s  Skeleton / Giant", "cap 3", "")]
    [InlineData(GameModeId.KillXEnemiesMode, "s  timed 1: Giant 2-3", "timed 1", "")]
    [InlineData(GameModeId.KillXEnemiesMode, "s  Skeleton / Giant", "", "a hunt would count every kind that an initial spawner lists")]
    [InlineData(GameModeId.KillXEnemiesMode, "s  timed 1: Giant 2-3", "", "a hunt would count the enemies of timed spawners")]
    [InlineData(GameModeId.KillXEnemiesMode, "s  Giant", "cap 3", "a hunt would count enemies that a room's cap keeps away")]
    public void A_mode_gets_only_rooms_in_which_it_can_be_won(GameModeId mode, string cast, string room, string refusal)
    {
        var module = RoomMatch.SmallRoom.Replace("s  Skeleton", cast).Replace("room 0", $"room 0  {room}");
        var said = RefusalOf(mode, ["drawn"], ("drawn", module));
        Assert.True(refusal == "" ? said == "" : said.StartsWith($"modules.0: {refusal}"), said);
    }

    private static string RefusalOf(GameModeId mode, List<string> chain, params (string Name, string Text)[] modules)
    {
        var map = $"""
            type = "DefinedMapConfig"
            gameMode = "{mode}"
            modules = [{string.Join(", ", chain.Select(name => $"\"modules/{name}\""))}]
            """;
        var files = modules.Select(module => ($"modules/{module.Name}.map", module.Text)).Append(("drawn-map.toml", map));
        var refused = (ContentException?)Record.Exception(() => RoomMatch.Read([.. files]));
        return string.Join("; ", refused?.Faults.Select(fault => fault.Reason) ?? []);
    }
}
