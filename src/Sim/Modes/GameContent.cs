namespace Cairnfall.Sim;

/// The content of the game as every match uses it.
public static class GameContent
{
    /// Everything below the folder, but for folders directly in it that belong to somebody else. Throws a ContentException
    /// that lists all that is wrong.
    public static AssetDatabase Load(string folder, params string[] leaveOut)
    {
        var options = new ContentOptions { LeaveOut = leaveOut };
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
