namespace Cairnfall.App.Shell;

/// <summary>The translated texts. The game's own texts are English and serve as their own keys.</summary>
public sealed class LocalizationConfig : AbstractConfig
{
    public List<LanguageData> languages = [new(Language.EN)];

    /// <summary>For tools; lookups do not read it.</summary>
    public Language overrideLanguage = Language.NULL;

    public LanguageData? GetLanguageData(Language language, bool create = false)
    {
        var data = languages.Find(entry => entry.Language == language);
        if (data is null && create)
            languages.Add(data = new LanguageData(language));
        return data;
    }

    public void Parse(Language language, string text) => GetLanguageData(language, create: true)!.Parse(text);
}

public sealed record IDSData(string Key, string Value);

/// <summary>The texts of one language.</summary>
public sealed class LanguageData(Language language)
{
    public Language Language => language;

    /// <summary>The name of a typeface that has the language's letters; empty for the usual one.</summary>
    public string Font { get; init; } = "";

    public List<IDSData> IdsList { get; } = [];

    public string? Find(string key) => IdsList.Find(entry => entry.Key == key)?.Value;

    /// <summary>One "key,value" a line. Double quotes are dropped, "\n" in a value is a line break, empty lines are skipped.</summary>
    public void Parse(string text)
    {
        foreach (var line in text.Replace("\"", "").Split('\n').Select(line => line.TrimEnd('\r')).Where(line => line.Length > 0))
        {
            if (line.Split(',', 2) is not [var key, var value])
                throw new FormatException($"The line '{line}' has no comma.");
            if (Find(key) is null)
                IdsList.Add(new IDSData(key, value.Replace("\\n", "\n")));
            else
                AppLog.LogWarning($"[Localization] IDS with a key: '{key}' already exists in a '{language}' language data.");
        }
    }
}
