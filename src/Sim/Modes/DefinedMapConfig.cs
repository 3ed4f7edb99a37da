namespace Cairnfall.Sim;

/// A map whose modules were chosen by hand.
public sealed class DefinedMapConfig : ConfigAsset
{
    /// The navigation grid is no longer than this, in units, and no more modules than this are loaded at once.
    private const int LongestWindow = 200, LargestWindow = 4;

    public string mapName = "";
    public List<AssetId<MapModuleConfig>> modules = [];
    public GameModeId gameMode;

    public SimulationProceduralMap ToProceduralMap(AssetDatabase assets) =>
        new([.. modules.Select(module => new SimulationMapModule(assets.Find(module)!))]);

    public override void Check(ContentCheck check)
    {
        var chain = modules.Select(module => check.Assets.Find(module)!).ToList();
        foreach (var (index, module) in chain.Index())
        {
            var length = chain.Skip(index).Take(LargestWindow).Sum(loaded => loaded.exitOffset.Z);
            if (length > LongestWindow)
                check.Refuse($"modules.{index}", $"from here, {LargestWindow} modules are {length} units long, more than {LongestWindow}");
            if (module.WhyNotFor(gameMode) is { } reason)
                check.Refuse($"modules.{index}", reason);
        }
        if (check.Assets.All.OfType<MapLoaderConfig>().FirstOrDefault() is { } loader)
            CheckLoading(check, chain, loader);
    }

    /// After the start, the window moves only at the altar of a bridge.
    private static void CheckLoading(ContentCheck check, List<MapModuleConfig> chain, MapLoaderConfig loader)
    {
        var end = loader.countOfModulesLoadedOnStart;
        for (var index = 1; index < int.Min(end, chain.Count); index++)
        {
            if (chain[index].moduleTypeEnum == ModuleTypeEnum.Rune)
                end = index + loader.countOfModulesLoadedAhead + 1;
        }
        if (end < chain.Count)
            check.Refuse($"modules.{end}", "no bridge before this module is near enough to load it");
    }
}
