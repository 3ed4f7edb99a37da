using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// <summary>The fixed maps that a developer can start by name: all of content/maps.</summary>
public sealed class DebugsMapsConfig : AbstractConfig
{
    public readonly List<DefinedMapConfig> maps = [.. SimulationAssets.All.All.OfType<DefinedMapConfig>()];
}
