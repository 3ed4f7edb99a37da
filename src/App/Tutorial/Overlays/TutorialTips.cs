/*
 * Holds the tip texts in separate lists, each typed by its own enum, and flattens them into one
 * sequence of key, text and place. Check walks that sequence to refuse repeated keys, and
 * TutorialTipsConfig builds its dictionary from the same sequence on the first lookup. A new list
 * must therefore be added to Rows as well, or neither of them sees its rows.
 */
using Cairnfall.Engine;

namespace Cairnfall.App.Tutorial;

/// <summary>One row of the tips: an id and its text.</summary>
public abstract class TutorialCheckpointData<T> where T : struct, Enum
{
    /// <summary>
    /// A row that leaves this out has the enum's zero value, so two such rows in one list share a
    /// key.
    /// </summary>
    public T tipId;
    public string tutorialText = "";
}

/// <summary>
/// These empty classes bind a row to one enum, whose type name begins the key. Equal member names
/// in two enums therefore do not clash.
/// </summary>
public sealed class FirstTutorialGameTips : TutorialCheckpointData<FirstTutorialGameTipId>;
public sealed class PlayThirdTutorialGameTips : TutorialCheckpointData<PlayThirdGameTutorialTipId>;
public sealed class ClaimQuestTutorialTip : TutorialCheckpointData<ClaimQuestTutorialTipId>;
public sealed class OpenChestTutorialGameTips : TutorialCheckpointData<OpenChestTutorialTipId>;
public sealed class UpgradeHeroTutorialTip : TutorialCheckpointData<UpgradeHeroTutorialTipId>;
public sealed class EquipItemTutorialTip : TutorialCheckpointData<EquipItemTutorialTipId>;
public sealed class MergeItemTutorialTip : TutorialCheckpointData<MergeItemTutorialTipId>;

/// <summary>The record of content/app/tutorial-tips: one list of rows for each part of the tutorial.</summary>
public sealed class TutorialTips : ConfigAsset
{
    public List<FirstTutorialGameTips> firstTutorialGameTips = [];
    public List<PlayThirdTutorialGameTips> playThirdTutorialGameTips = [];
    public List<ClaimQuestTutorialTip> claimFirstQuestTutorialTips = [];
    public List<OpenChestTutorialGameTips> openChestTutorialGameTips = [];
    public List<UpgradeHeroTutorialTip> upgradeHeroTutorialTips = [];
    public List<EquipItemTutorialTip> equipItemTutorialTips = [];
    public List<MergeItemTutorialTip> mergeItemTutorialTips = [];

    /// <summary>Every row with its key and its place in the file.</summary>
    public IEnumerable<(string Key, string Text, string Place)> Rows =>
    [
        .. RowsOf(firstTutorialGameTips, nameof(firstTutorialGameTips)),
        .. RowsOf(playThirdTutorialGameTips, nameof(playThirdTutorialGameTips)),
        .. RowsOf(claimFirstQuestTutorialTips, nameof(claimFirstQuestTutorialTips)),
        .. RowsOf(openChestTutorialGameTips, nameof(openChestTutorialGameTips)),
        .. RowsOf(upgradeHeroTutorialTips, nameof(upgradeHeroTutorialTips)),
        .. RowsOf(equipItemTutorialTips, nameof(equipItemTutorialTips)),
        .. RowsOf(mergeItemTutorialTips, nameof(mergeItemTutorialTips)),
    ];

    public override void Check(ContentCheck check)
    {
        // ToDictionary in TutorialTipsConfig throws on a repeated key, so repeats have to be found
        // here.
        var keys = new HashSet<string>();
        foreach (var (key, _, place) in Rows)
        {
            // The first row with a key passes; each later one is refused at its own place.
            if (!keys.Add(key))
                check.Refuse(place, $"{key} has a row already");
        }
    }

    /// <summary>
    /// Takes a list of any row class, because IEnumerable is covariant, and infers the enum from
    /// it. Places count from zero: the second row of claimFirstQuestTutorialTips is
    /// "claimFirstQuestTutorialTips.1".
    /// </summary>
    private static IEnumerable<(string, string, string)> RowsOf<T>(IEnumerable<TutorialCheckpointData<T>> rows, string list)
        where T : struct, Enum
        => rows.Select((row, index) => (TutorialTipsConfig.GetKey(row.tipId), row.tutorialText, $"{list}.{index}"));
}
