using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>For a tool that fills the list of languages, and for texts with a default.</summary>
public static class LanguageTools
{
    public static bool HasLanguage(this LocalizationConfig config, Language language) => config.GetLanguageData(language) is not null;

    public static void Clear(this LocalizationConfig config) => config.languages.Clear();

    public static string GetString(this LocalizationModel model, string key, string defaultValue)
        => model.GetString(key) is var text && text != key ? text : defaultValue;
}
