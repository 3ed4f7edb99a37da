/*
 * Lists the emojis with their icons and finds an icon by id. The standard list applies unless an
 * initializer sets EmojiList.
 */
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

public sealed record EmojiViewData(EmojiId EmojiId, Icon Icon, bool IsDefault = false);

/// <summary>The emojis, in the order of the wheel's slots.</summary>
public sealed class EmojiViewConfig : AbstractConfig
{
    /// <summary>
    /// Reordering these rows moves the emojis on the wheel. Thumb alone is marked as default.
    /// </summary>
    private static readonly EmojiViewData[] Standard =
    [
        new(EmojiId.Smile, Picture(EmojiModels.Smile)),
        new(EmojiId.Thumb, Picture(EmojiModels.Thumb, turn: -12), IsDefault: true),
        new(EmojiId.Help, Picture(EmojiModels.Help)),
    ];

    public IReadOnlyList<EmojiViewData> EmojiList { get; init; } = Standard;

    /// <summary>
    /// Null for an emoji that is not in the list; of two entries with one id, the first counts.
    /// </summary>
    public Icon? GetEmojiIcon(EmojiId emoji) => EmojiList.FirstOrDefault(entry => entry.EmojiId == emoji)?.Icon;

    private static Still Picture(Model model, float turn = 0)
        => new(set => new SceneObject(model.Name, set).Add(new MeshRenderer(model))) { Turn = turn, Down = 0, Outline = 4 };
}
