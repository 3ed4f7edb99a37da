using Cairnfall.App.Match;

namespace Cairnfall.Shelf;

public static class ModuleListTools
{
    /// <summary>Empties the list; a lookup table that was already built stays.</summary>
    public static void Clear(this ModulesAdditionalDataConfig config) => config.Modules.Clear();
}
