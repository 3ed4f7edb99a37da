using System.Globalization;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// A module and its position in the match's chain, so that its ground continues the previous module's. Scenes are requested by
/// name, so it has a text form: "modules/std-stepping-ford 22 -4", first along the chain, then to the right.
internal readonly record struct ChainPlace(string Module, int Begins, int Aside)
{
    public static ChainPlace In(IReadOnlyList<string> recipe, int index)
    {
        var before = recipe.Take(index).Select(ConfigOf).ToList();
        var aside = before.Sum(module => module.exitOffset.X - module.entranceOffset.X) - ConfigOf(recipe[index]).entranceOffset.X;
        return new ChainPlace(recipe[index], before.Sum(module => module.exitOffset.Z), aside);
    }

    public static ChainPlace Read(string reference)
    {
        var words = reference.Split(' ');
        return new ChainPlace(words[0], int.Parse(words[1], CultureInfo.InvariantCulture),
            int.Parse(words[2], CultureInfo.InvariantCulture));
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Module} {Begins} {Aside}");

    private static MapModuleConfig ConfigOf(string module) => SimulationAssets.Find<MapModuleConfig>(module)!;
}
