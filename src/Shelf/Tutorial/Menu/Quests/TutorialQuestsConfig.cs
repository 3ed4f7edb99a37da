using Cairnfall.App.Meta;
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>The short quests of the lesson on claiming, which no list of checkpoints holds.</summary>
public sealed class TutorialQuestsConfig : AbstractConfig
{
    /// <summary>Created complete, to be claimed.</summary>
    public List<BaseQuestConfig> firstRefill = [Quest("play-game")];

    /// <summary>Added one by one after the claim.</summary>
    public List<BaseQuestConfig> secondRefill = [Quest("kill-enemies"), Quest("win")];
    public List<BaseQuestConfig> thirdRefill = [];

    private static BaseQuestConfig Quest(string name) => AppContent.Get<BaseQuestConfig>($"quests/short/{name}");
}
