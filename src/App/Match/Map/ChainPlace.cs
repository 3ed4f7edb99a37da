using System.Globalization;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>
/// A module's place in the match's chain of modules, and all else that its scenery follows from. The module's origin lies `Begins` units
/// along the chain and `Aside` units to the right, so that its ground continues the previous module's. Scenes are requested by name, so
/// there is a text form: "modules/std-stepping-ford 22 -4 Sea 3 -1 modules/start-landing modules/bridge-planks"
/// </summary>
internal readonly record struct ChainPlace(string Module, int Begins, int Aside)
{
    private const string Nothing = "-";

    /// <summary>The match's joke stands in one of this many first fights: later in an endless match hardly anybody would see it.</summary>
    private const int LatestJoke = 3;

    /// <summary>What lies around the islands of the world in which the match is played.</summary>
    public Surroundings World { get; init; }

    /// <summary>Chooses among the module's layouts.</summary>
    public int Luck { get; init; }

    /// <summary>Chooses the match's one joke, which stands in this module; null in all others.</summary>
    public int? Joke { get; init; }

    /// <summary>The previous module in the chain; null for the first.</summary>
    public string? Before { get; init; }

    /// <summary>The next module in the chain; null for the last.</summary>
    public string? Behind { get; init; }

    /// <summary>`seed` is the match's: a chain looks different in the next match, and the same on all machines of a shared one.</summary>
    public static ChainPlace In(IReadOnlyList<string> recipe, int index, Surroundings world, int seed)
    {
        var before = recipe.Take(index).Select(ConfigOf).ToList();
        var aside = before.Sum(module => module.exitOffset.X - module.entranceOffset.X) - ConfigOf(recipe[index]).entranceOffset.X;
        var chance = new Random(seed);
        var jokes = Enumerable.Range(0, recipe.Count).Where(i => ConfigOf(recipe[i]).Plan!.Rooms.Count > 0).Take(LatestJoke).ToList();
        return new ChainPlace(recipe[index], before.Sum(module => module.exitOffset.Z), aside)
        {
            World = world, Luck = new Random(seed ^ index * 7919).Next(),
            Joke = jokes.Count > 0 && jokes[chance.Next(jokes.Count)] == index ? chance.Next() : null,
            Before = recipe.ElementAtOrDefault(index - 1), Behind = recipe.ElementAtOrDefault(index + 1),
        };
    }

    public static ChainPlace Read(string reference)
    {
        var words = reference.Split(' ');
        return new ChainPlace(words[0], Number(words[1]), Number(words[2]))
        {
            World = Enum.Parse<Surroundings>(words[3]), Luck = Number(words[4]),
            Joke = Number(words[5]) is >= 0 and var joke ? joke : null, Before = Name(words[6]), Behind = Name(words[7]),
        };

        static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);
        static string? Name(string word) => word == Nothing ? null : word;
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"{Module} {Begins} {Aside} {World} {Luck} {Joke ?? -1} {Before ?? Nothing} {Behind ?? Nothing}");

    private static MapModuleConfig ConfigOf(string module) => SimulationAssets.Find<MapModuleConfig>(module)!;
}
