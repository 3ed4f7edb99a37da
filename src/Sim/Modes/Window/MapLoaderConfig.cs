namespace Cairnfall.Sim;

/// <summary>How much of the map is there at once, in modules.</summary>
public sealed class MapLoaderConfig : ConfigAsset
{
    public int countOfModulesLoadedOnStart;
    public int countOfModulesLoadedBehind;
    public int countOfModulesLoadedAhead;

    /// <summary>In seconds.</summary>
    public Fixed mapRealodDelay;
}
