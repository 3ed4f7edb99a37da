using System.Text.Json;
using Cairnfall.Rooms;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Match.RoomKeys;

namespace Cairnfall.App.Match;

/// <summary>The mode and the map recipe in a room's properties; null where the room has none. Fault names what cannot be played.</summary>
internal sealed record RoomMatch(GameModeId? Mode, IReadOnlyList<string>? Recipe, string? Fault = null)
{
    public static PropertyTable Write(GameModeId mode, IReadOnlyList<string> recipe)
        => new() { [MAP] = Json.Write(recipe), [GAME_MODE] = (int)mode };

    public static RoomMatch Read(IReadOnlyProperties properties, ModulesAdditionalDataConfig modules)
    {
        GameModeId? mode = null;
        if (properties.TryGet<int>(GAME_MODE, out var number))
        {
            mode = Enum.GetValues<GameModeId>().FirstOrDefault(known => (int)known == number);
            if (mode == GameModeId.None)
                return Refused($"The game mode {number} is unknown.");
        }
        if (!properties.TryGet<string>(MAP, out var text))
            return new RoomMatch(mode, null);
        try
        {
            return Json.Read<List<string>>(text) is not { Count: > 0 } recipe ? Refused("The map is empty.")
                : recipe.Exists(IsUnknown) ? Refused("The map has an unknown module.")
                : new RoomMatch(mode, recipe);
        }
        catch (JsonException)
        {
            return Refused("The map cannot be read.");
        }

        bool IsUnknown(string? module) => module is null || modules.GetModuleData(module) is null;
    }

    private static RoomMatch Refused(string fault) => new(null, null, fault);
}
