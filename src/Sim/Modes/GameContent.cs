namespace Cairnfall.Sim;

/// Loads the content that matches use.
public static class GameContent
{
    /// The subfolder of the content folder that only the application reads.
    public const string OfTheApplication = "app";

    /// Loads everything below the folder except the application's content and the folders to leave out. Throws a ContentException that
    /// lists every fault.
    public static AssetDatabase Load(string folder, params string[] leaveOut)
    {
        var options = new ContentOptions { LeaveOut = [OfTheApplication, .. leaveOut] };
        options.Readers[".map"] = ReadModule;
        var assets = AssetDatabase.Load(folder, options);
        foreach (var module in assets.All.OfType<MapModuleConfig>().ToList())
            assets.Add(ModuleMaps.MapOf(module, assets), module.MapPath);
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
