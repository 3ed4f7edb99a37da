using System.Globalization;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// A module and its position in the match's chain, so that its ground continues the previous module's. Scenes are requested by
/// name, so it has a text form: "modules/std-stepping-ford 22", with " end" appended for the last.
internal readonly record struct ChainPlace(string Module, int Begins, bool IsLast)
{
    private const string End = "end";

    public bool IsFirst => Begins == 0;

    public static ChainPlace In(IReadOnlyList<string> recipe, int index)
        => new(recipe[index], recipe.Take(index).Sum(LengthOf), index == recipe.Count - 1);

    public static ChainPlace Read(string reference)
    {
        var words = reference.Split(' ');
        return new ChainPlace(words[0], int.Parse(words[1], CultureInfo.InvariantCulture), words[^1] == End);
    }

    private static int LengthOf(string module) => SimulationAssets.Find<MapModuleConfig>(module)!.exitOffset.Z;

    public override string ToString() => IsLast ? $"{Module} {Begins} {End}" : $"{Module} {Begins}";
}
