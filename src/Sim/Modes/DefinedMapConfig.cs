namespace Cairnfall.Sim;

/// A hand-made sequence of map modules.
public sealed class DefinedMapConfig : ConfigAsset
{
    /// The length of the navigation grid in units, and the most modules that are loaded at once.
    private const int LongestWindow = 200, LargestWindow = 4;

    public string mapName = "";
    public List<AssetId<MapModuleConfig>> modules = [];
    public GameModeId gameMode;

    public SimulationProceduralMap ToProceduralMap(AssetDatabase assets) =>
        new([.. modules.Select(module => new SimulationMapModule(assets.Find(module)!))]);

    public override void Check(ContentCheck check)
    {
        var lengths = modules.Select(module => check.Assets.Find(module)!.exitOffset.Z).ToList();
        for (var first = 0; first < lengths.Count; first++)
        {
            var length = lengths.Skip(first).Take(LargestWindow).Sum();
            if (length > LongestWindow)
                check.Refuse($"modules.{first}", $"from here, {LargestWindow} modules are {length} units long, more than {LongestWindow}");
        }
    }
}
