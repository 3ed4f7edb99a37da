using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>What one match makes of a module's plan: its look, one of its layouts, and what its ends meet.</summary>
internal sealed record ModuleDress(ModulePlan Plan, SceneryLook Look, int Variant)
{
    /// <summary>The number of layouts of one module: enough that neither a long road nor the next match repeats its corners.</summary>
    public const int Variants = 12;

    /// <summary>The match's joke, if it stands in this module; null in all others.</summary>
    public Model? Joke { get; init; }

    // The neighbours' looks; null at the ends of the chain.
    public SceneryLook? Near { get; init; }
    public SceneryLook? Far { get; init; }

    public static ModuleDress Of(ModulePlan plan, ChainPlace place)
    {
        var variant = place.Luck % Variants;
        return Of(plan, place.World, variant) with
        {
            Joke = place.Joke is { } joke ? Jokes.All[joke % Jokes.All.Length] : null,
            Near = LookOf(place.Before, place.World), Far = LookOf(place.Behind, place.World),
        };
    }

    public static ModuleDress Of(ModulePlan plan, Surroundings world, int variant)
    {
        var look = ModuleThemes.Of(plan, world, variant);
        return new ModuleDress(plan, look, look.HasOneLayout ? 0 : variant);
    }

    private static SceneryLook? LookOf(string? module, Surroundings world)
        => module is null ? null : ModuleThemes.Of(SimulationAssets.Find<MapModuleConfig>(module)!.Plan!, world, variant: 0);
}
