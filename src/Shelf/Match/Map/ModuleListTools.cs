using Cairnfall.App.Match;

namespace Cairnfall.Shelf;

public static class ModuleListTools
{
    /// Empties the list; a lookup table that was already built stays.
    public static void Clear(this ModulesAdditionalDataConfig config) => config.Modules.Clear();
}
