using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

public static class ConfigByType
{
    /// <summary>Throws if there is none.</summary>
    public static T GetConfig<T>(this ConfigModel model) where T : AbstractConfig
        => (T)model.GetAllConfigs().Single(config => config.GetType() == typeof(T));
}
