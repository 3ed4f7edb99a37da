namespace Cairnfall.Sim;

/// <summary>A map whose modules were chosen by hand.</summary>
public sealed class DefinedMapConfig : ConfigAsset
{
    public string mapName = "";
    public List<AssetId<MapModuleConfig>> modules = [];
    public GameModeId gameMode;

    public override void Check(ContentCheck check)
    {
        var chain = modules.Select(module => check.Assets.Find(module)!).ToList();
        var loader = check.Assets.All.OfType<MapLoaderConfig>().FirstOrDefault();
        foreach (var (index, reason) in ModuleChain.FindFaults(chain, gameMode, loader))
            check.Refuse($"modules.{index}", reason);
    }
}
