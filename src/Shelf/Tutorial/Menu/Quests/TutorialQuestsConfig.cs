using Cairnfall.App.Meta;
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// The short quests of the lesson on claiming, which no list of checkpoints holds.
public sealed class TutorialQuestsConfig : AbstractConfig
{
    /// Created complete, to be claimed.
    public List<BaseQuestConfig> firstRefill = [Quest("play-game")];

    /// Added one by one after the claim.
    public List<BaseQuestConfig> secondRefill = [Quest("kill-enemies"), Quest("win")];
    public List<BaseQuestConfig> thirdRefill = [];

    private static BaseQuestConfig Quest(string name) => AppContent.Get<BaseQuestConfig>($"quests/short/{name}");
}
