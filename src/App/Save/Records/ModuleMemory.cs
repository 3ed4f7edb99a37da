using Cairnfall.Sim;

namespace Cairnfall.App.Save;

/// Which map modules this player has seen, so that the next match shows others.
public sealed class ModuleMemory
{
    public Dictionary<ModuleTypeEnum, List<ModuleMemoryData>> _allModules = [];

    /// The modules of the last match.
    public Dictionary<ModuleTypeEnum, List<ModuleMemoryData>> _previouslyRandomedModules = [];
}

public sealed class ModuleMemoryData
{
    public string? moduleName;
    public int occurenceCount;
}
