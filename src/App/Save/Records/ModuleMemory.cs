using Cairnfall.Sim;

namespace Cairnfall.App.Save;

/// <summary>Which map modules this player has seen, so that the next match shows others.</summary>
public sealed class ModuleMemory
{
    public Dictionary<ModuleTypeEnum, List<ModuleMemoryData>> _allModules = [];

    /// <summary>The modules of the last match.</summary>
    public Dictionary<ModuleTypeEnum, List<ModuleMemoryData>> _previouslyRandomedModules = [];

    public List<ModuleMemoryData> GetAllModulesListByType(ModuleTypeEnum kind) => ListOf(_allModules ??= [], kind);

    public List<ModuleMemoryData> GetPreviouslyRandomedModulesListByType(ModuleTypeEnum kind)
        => ListOf(_previouslyRandomedModules ??= [], kind);

    public void SetPreviouslyRandomedModulesListByType(ModuleTypeEnum kind, List<ModuleMemoryData> modules)
        => (_previouslyRandomedModules ??= [])[kind] = modules;

    /// <summary>A stored text may hold null in place of a table or a list.</summary>
    private static List<ModuleMemoryData> ListOf(Dictionary<ModuleTypeEnum, List<ModuleMemoryData>> table, ModuleTypeEnum kind)
        => table[kind] = table.GetValueOrDefault(kind) ?? [];
}

public sealed class ModuleMemoryData
{
    public string? moduleName;
    public int occurenceCount;
}
