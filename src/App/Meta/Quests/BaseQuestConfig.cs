using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// <summary>A quest that a tier may offer: one file of content/app/quests.</summary>
public class BaseQuestConfig : ConfigAsset
{
    public QuestTypeId questTypeId;
    public bool canBeHeroQuest;

    /// <summary>The target is drawn from the minimum up to, but not including, the maximum.</summary>
    public int minQuestValue, maxQuestValue;

    /// <summary>Multiplies the target and the rewards of a hard quest.</summary>
    public float questDifficultyMultiplier = 1;

    /// <summary>From 0 to 1.</summary>
    public float chanceForHardQuest = 0.33f, chanceForHeroQuest = 0.33f;
    public BaseQuestRewardConfig questReward = new();

    public int DrawValue() => Show.Chance.Integer(minQuestValue, maxQuestValue);

    public int GetRandomMaxQuestProgress(bool isHard) => isHard ? (int)(DrawValue() * questDifficultyMultiplier) : DrawValue();

    public override void Check(ContentCheck check)
    {
        if (maxQuestValue < minQuestValue)
            check.Refuse(nameof(maxQuestValue), "is below minQuestValue");
        if (questReward.questRewards.Exists(reward => reward.amounts.max < reward.amounts.min))
            check.Refuse(nameof(questReward), "a reward's maximum is below its minimum");
        if (QuestsLogicFactory.Create(questTypeId)?.ConfigType is not { } needed)
            check.Refuse(nameof(questTypeId), $"no logic counts a {questTypeId}");
        else if (!needed.IsInstanceOfType(this))
            check.Refuse(nameof(questTypeId), $"a {questTypeId} needs a {needed.Name}");
        if (check.Assets.Find<Words>("words/quests")?.entries.ContainsKey(questTypeId.ToString()) != true)
            check.Refuse(nameof(questTypeId), $"words/quests has no text for {questTypeId}");
    }
}

public sealed class KillEnemyQuestConfig : BaseQuestConfig
{
    public List<NpcId> enemies = [];
}

public sealed class CollectDropQuestConfig : BaseQuestConfig
{
    public List<CollectibleId> collectibleIds = [];
}

public sealed class DestroyDestructibleQuestConfig : BaseQuestConfig
{
    public List<DestructibleId> destructibleId = [];
}

public sealed class EnemiesKilledBySpellsQuestConfig : BaseQuestConfig
{
    /// <summary>No rule reads it: every spell counts.</summary>
    public List<SpellId> spellIds = [];
}

/// <summary>What a quest pays. The amounts are drawn once, when the quest is created.</summary>
public sealed class BaseQuestRewardConfig
{
    public List<QuestRewardConfig> questRewards = [];

    public List<QuestRewardData> GetRewardsData(float multiplier, bool isHard) => questRewards.ConvertAll(reward
        => new QuestRewardData(reward.questRewards, isHard ? (int)(reward.DrawAmount() * multiplier) : reward.DrawAmount()));
}

public sealed class QuestRewardConfig
{
    public QuestRewardsId questRewards;

    /// <summary>The maximum is excluded.</summary>
    public Sim.IntMinMax amounts = new();

    /// <summary>The amount is a multiple of it; 0 pays nothing.</summary>
    public int roundTo;

    public int DrawAmount()
        => roundTo == 0 ? 0 : roundTo * (int)MathF.Round(Show.Chance.Integer(amounts.min, amounts.max) / (float)roundTo);
}
