namespace Cairnfall.Sim;

/// How much of the map is there at once, in modules.
public sealed class MapLoaderConfig : ConfigAsset
{
    public int countOfModulesLoadedOnStart;
    public int countOfModulesLoadedBehind;
    public int countOfModulesLoadedAhead;

    /// In seconds.
    public Fixed mapRealodDelay;
}
