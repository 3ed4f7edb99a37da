using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// <summary>The texts of the tutorial's tips, by key.</summary>
public sealed class TutorialTipsConfig(TutorialTips tips) : AbstractConfig
{
    private Dictionary<string, string>? dic;

    /// <summary>For example "FirstTutorialGameTipId_MovementCP".</summary>
    public static string GetKey<T>(T id) where T : struct, Enum => $"{typeof(T).Name}_{id}";

    /// <summary>Null for a key without a row.</summary>
    public string? GetTipText(string key) => (dic ??= FillDictionary()).GetValueOrDefault(key);

    private Dictionary<string, string> FillDictionary() => tips.Rows.ToDictionary(row => row.Key, row => row.Text);
}
