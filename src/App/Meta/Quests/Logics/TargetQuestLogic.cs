using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// <summary>A match quest about one kind of enemy or thing. A list may hold several of a type, each with another kind.</summary>
public abstract class TargetQuestLogic<TConfig, TKind>(Func<TConfig, List<TKind>> kindsOf, Func<EndedMatch, int> count)
    : MatchQuestLogic(count) where TConfig : BaseQuestConfig where TKind : struct, Enum
{
    public override Type ConfigType => typeof(TConfig);

    public override QuestSavedData? TryCreateQuestSaveData(bool isHard, HeroId heroId, BaseQuestConfig config)
    {
        var free = kindsOf((TConfig)config).FindAll(kind => CheckIfCanBeCreated(Convert.ToInt32(kind)));
        return free.Count > 0 ? CreateQuestData(config, Convert.ToInt32(GetRandomEnum(free)), isHard, heroId) : null;
    }

    public override string GetQuestDescription() => GetQuestSaveData() is { TypeValue: >= 0 } quest
        ? Describe(NameOf((TKind)Enum.ToObject(typeof(TKind), quest.TypeValue)))
        : base.GetQuestDescription();

    protected virtual string NameOf(TKind kind) => kind.ToString();
}

public sealed class KillEnemyQuestLogic() : TargetQuestLogic<KillEnemyQuestConfig, NpcId>(
    config => config.enemies, match => match.Of(match.Counted.npcKilledCounters, (NpcId)match.Target).allKills)
{
    [Inject] private readonly AllNPCViewCollection enemies = null!;

    protected override string NameOf(NpcId kind) => enemies.GetConfigById(kind)?.NpcName ?? base.NameOf(kind);
}

public sealed class DestroyDestructibleQuestLogic() : TargetQuestLogic<DestroyDestructibleQuestConfig, DestructibleId>(
    config => config.destructibleId, match => match.Of(match.Counted.destroyedDestructible, (DestructibleId)match.Target));

public sealed class CollectDropQuestLogic() : TargetQuestLogic<CollectDropQuestConfig, CollectibleId>(
    config => config.collectibleIds, match => match.Of(match.Counted.collectiblePicked, (CollectibleId)match.Target));
