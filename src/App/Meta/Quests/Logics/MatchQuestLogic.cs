using Cairnfall.App.Match;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// <summary>What a quest may ask of a match that has just ended. `Target` is the quest's TypeValue.</summary>
public readonly record struct EndedMatch(Frame Frame, bool IsWin, int Target)
{
    public GameplayData Counted => Frame.Global.gameplayData;

    /// <summary>The entry of a tally, or zero.</summary>
    public TValue Of<TKey, TValue>(FrameDictionaryPtr<TKey, TValue> tally, TKey key) where TKey : unmanaged where TValue : unmanaged
        => Frame.JexResolveDictionary(tally).TryGet(key, out var value) ? value : default;

    public int Sum<TKey, TValue>(FrameDictionaryPtr<TKey, TValue> tally, Func<TValue, int> count)
        where TKey : unmanaged where TValue : unmanaged
    {
        var sum = 0;
        foreach (var entry in Frame.JexResolveDictionary(tally))
            sum += count(entry.Value);
        return sum;
    }
}

/// <summary>A quest that advances once for each match, at its game over, won or lost.</summary>
public abstract class MatchQuestLogic(Func<EndedMatch, int> count) : BaseQuestLogic
{
    [Inject] private readonly GameOverSignal gameOverSignal = null!;

    protected override void Subscribe() => gameOverSignal.AddListener(HandleGameOver);
    protected override void UnSubscribe() => gameOverSignal.RemoveListener(HandleGameOver);

    private void HandleGameOver(GameOverData over)
    {
        if (SimRunner.Default?.Game.VerifiedFrame is { } frame)
            TryAddQuestProgress(count(new EndedMatch(frame, over.IsWin, GetQuestSaveData()?.TypeValue ?? NoTarget)));
    }
}

public sealed class PlayGameQuestLogic() : MatchQuestLogic(_ => 1);
public sealed class WinGameQuestLogic() : MatchQuestLogic(match => match.IsWin ? 1 : 0);
public sealed class KillEnemiesQuestLogic() : MatchQuestLogic(match => match.Sum(match.Counted.npcKilledCounters, kind => kind.allKills));
public sealed class KillEnemyBySpellsQuestLogic() : MatchQuestLogic(match => match.Counted.killedBySpell);
public sealed class KillEnemyByTrapsQuestLogic() : MatchQuestLogic(match => match.Sum(match.Counted.killedByEnviro, kills => kills));
public sealed class KillBossesQuestLogic() : MatchQuestLogic(match => match.Counted.killedBosses);
public sealed class KillsAfterDashQuestLogic() : MatchQuestLogic(match => match.Counted.killsAfterDash);
public sealed class DoubleKillsQuestLogic() : MatchQuestLogic(match => match.Counted.doubleKills);
public sealed class OpenChestQuestLogic() : MatchQuestLogic(match => match.Counted.chestOpened);

public sealed class KillChampionsQuestLogic()
    : MatchQuestLogic(match => match.Sum(match.Counted.npcKilledCounters, kind => kind.championKills));

/// <summary>Names a share of the current hero's health, but any won match completes it.</summary>
public sealed class WinGameWithAmountHpQuestLogic() : MatchQuestLogic(match => match.IsWin ? 1 : 0)
{
    [Inject] private readonly HeroModel heroModel = null!;

    public override QuestSavedData? TryCreateQuestSaveData(bool isHard, HeroId heroId, BaseQuestConfig config)
    {
        if (!CheckIfCanBeCreated())
            return null;
        var health = heroModel.GetCurrentHeroDetails().Health;
        var quest = CreateQuestData(config, (int)((long)health * config.DrawValue() * (isHard ? 2 : 1) / 100), isHard, heroId);
        quest.MaxQuestProgress = 1;
        return quest;
    }

    public override string GetQuestDescription() => Describe(GetQuestSaveData()?.TypeValue ?? 0);
}
