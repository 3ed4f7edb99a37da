namespace Cairnfall.App.Shell;

/// <summary>A language code such as "en", with an optional region.</summary>
public sealed record Language(string Code, string Region = "")
{
    public static readonly Language EN = new("en"), AR = new("ar"), NULL = new("");

    /// <summary>Takes "en", "en-US" and "en_US".</summary>
    public static Language FromCode(string code) => code.Split(code.Contains('_') ? '_' : '-') switch
    {
        [var language] => new(language),
        [var language, var region] => new(language, region),
        _ => NULL,
    };

    public string ToCode() => (Region.Length == 0 ? Code : $"{Code}-{Region}").ToLowerInvariant();

    public override string ToString() => ToCode();
}

public interface ILanguageProvider
{
    Language GetCurrentLanguage();
}

/// <summary>Always English.</summary>
public sealed class NullLanguageProvider : ILanguageProvider
{
    public Language GetCurrentLanguage() => Language.EN;
}
