using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// The texts of the tutorial's tips, by key.
public sealed class TutorialTipsConfig(TutorialTips tips) : AbstractConfig
{
    private Dictionary<string, string>? dic;

    /// For example "FirstTutorialGameTipId_MovementCP".
    public static string GetKey<T>(T id) where T : struct, Enum => $"{typeof(T).Name}_{id}";

    /// Null for a key without a row.
    public string? GetTipText(string key) => (dic ??= FillDictionary()).GetValueOrDefault(key);

    private Dictionary<string, string> FillDictionary() => tips.Rows.ToDictionary(row => row.Key, row => row.Text);
}
