namespace Cairnfall.Sim;

/// <summary>Loads the content that matches use.</summary>
public static class GameContent
{
    /// <summary>The subfolder of the content folder that only the application reads.</summary>
    public const string OfTheApplication = "app";

    /// <summary>
    /// Loads everything below the folder except the application's content and the folders to leave out. Throws a ContentException that
    /// lists every fault.
    /// </summary>
    public static AssetDatabase Load(string folder, params string[] leaveOut) => Load(folder, new ContentOptions { LeaveOut = leaveOut });

    public static AssetDatabase Load(string folder, ContentOptions options)
    {
        options = options with { LeaveOut = [OfTheApplication, .. options.LeaveOut] };
        options.Readers[".map"] = ReadModule;
        var assets = AssetDatabase.Load(folder, options);
        var modules = assets.All.OfType<MapModuleConfig>().ToList();
        var maps = new SimMap[modules.Count];
        options.RunAll([.. modules.Select((module, index) => new Action(() => maps[index] = ModuleMaps.MapOf(module, assets)))]);
        foreach (var (module, map) in modules.Zip(maps))
            assets.Add(map, module.MapPath);
        return assets;
    }

    private static MapModuleConfig? ReadModule(ContentFile file)
    {
        if (ModuleReader.Read(file) is not { } sheet)
            return null;
        ModuleCheck.Run(sheet);
        return ModuleMaps.ConfigOf(ModulePlanner.Plan(sheet));
    }
}
