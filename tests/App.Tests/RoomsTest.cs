using System.Text.RegularExpressions;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.Tests;

/// <summary>Keeps the direction of App's rooms that docs/house.md describes.</summary>
public sealed partial class RoomsTest
{
    private static readonly string[] order =
    [
        "Shell", "Save", "Meta", "Match", "Services", "Presentation", "ViewConfigs", "Meta.Screens", "MatchUi", "Tutorial", "Robot",
        "Startup",
    ];

    /// <summary>File, and the type of a later room that it may use.</summary>
    private static readonly (string File, string Type)[] exceptions =
    [
        ("GameplayAPI", "InputModel"),
        ("CreateNewGameCommand", "MapScreen"),
        ("EquipmentModule", "ItemPickupCardFactory"),
        ("ExitGameCommand", "GameStartWindow"),
        ("RegisterObjectToCamera", "SkillPointerController"),
    ];

    private static readonly ILookup<string, Type> typesByRoom
        = typeof(KelSignal).Assembly.GetTypes().Where(type => !type.IsNested).ToLookup(type => type.Namespace ?? "");

    [Fact]
    public void Every_file_has_the_namespace_of_its_room_and_leans_only_on_earlier_rooms()
    {
        var files = Directory.GetFiles(AppFolder(), "*.cs", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(AppFolder(), file).Replace('\\', '/'))
            .Where(file => !file.StartsWith("obj/") && !file.StartsWith("bin/"))
            .ToList();

        Assert.NotEmpty(files);
        var faults = files.SelectMany(Faults).ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static IEnumerable<string> Faults(string file)
    {
        var room = file.StartsWith("Meta/") && file.Contains("/Screens/") ? "Meta.Screens" : file.Split('/')[0];
        var code = CommentsAndTexts().Replace(File.ReadAllText(Path.Combine(AppFolder(), file)), "");
        if (!order.Contains(room) || !code.Contains($"namespace Cairnfall.App.{room};"))
            return [$"{file} does not have the namespace of a room"];
        var names = Names().Matches(code).Select(name => name.Value).ToHashSet();
        return order.SkipWhile(other => other != room).Skip(1)
            .Where(later => code.Contains($"Cairnfall.App.{later};"))
            .SelectMany(later => typesByRoom[$"Cairnfall.App.{later}"])
            .Where(type => names.Contains(type.Name.Split('`')[0]) && !IsOpenToAll(type))
            .Where(type => !exceptions.Contains((Path.GetFileNameWithoutExtension(file), type.Name)))
            .Select(type => $"{file} uses {type.FullName}");
    }

    /// <summary>Signals, ids and settings records. A signal's payload is a record whose name ends in Data.</summary>
    private static bool IsOpenToAll(Type type)
        => type.IsEnum || type == typeof(GameSetup) || type.Namespace == "Cairnfall.App.ViewConfigs"
            || type.Name.EndsWith("Signal") || type.Name.EndsWith("Data")
            || type.IsAssignableTo(typeof(AbstractConfig)) || type.IsAssignableTo(typeof(ConfigAsset));

    /// <summary>The project's sources, found from the folder of the test program.</summary>
    private static string AppFolder() => Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../../src/App"));

    [GeneratedRegex("""//.*|"(?:[^"\\\n{]|\\.)*"(?!")""")]
    private static partial Regex CommentsAndTexts();

    [GeneratedRegex(@"(?<![\w.])\w+")]
    private static partial Regex Names();
}
