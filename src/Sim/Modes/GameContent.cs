namespace Cairnfall.Sim;

/// The content of the game as every match uses it.
public static class GameContent
{
    /// Directly in the content folder; what lies there is no affair of the match.
    public const string OfTheApplication = "app";

    /// Everything else below the folder, but for further folders that are to be left out. Throws a ContentException that
    /// lists all that is wrong.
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
