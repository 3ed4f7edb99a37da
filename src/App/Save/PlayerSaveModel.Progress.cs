using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    private static readonly NpcId[] unfoldingBosses = [NpcId.TrollBoss, NpcId.FrogBossContainer];

    public int Trophies { get => save?.Trophies ?? 0; set => Change(save => save.Trophies = value); }

    public int CurrentStage { get => save?.CurrentStage ?? 0; set => Change(save => save.CurrentStage = value); }

    public TutorialStep TutorialStep { get => save?.TutorialStep ?? TutorialStep.None; set => Change(save => save.TutorialStep = value); }

    /// <summary>Pieces of equipment that won matches have brought.</summary>
    public int DroppedItemsCounter => save?.DroppedItemsCounter ?? 0;

    private Dictionary<NpcId, int> UnfoldedBosses
        => save is null ? [] : save.UnfoldedBosses ??= unfoldingBosses.ToDictionary(boss => boss, _ => 0);

    public void IncrementDroppedItemsCounter() => Change(save => save.DroppedItemsCounter++);

    /// <summary>Counts one more victory over the boss. Stored with the next change.</summary>
    public void TryAddBossUnfoldStep(NpcId npcId)
    {
        var kills = UnfoldedBosses.GetValueOrDefault(npcId);
        AppLog.Log($"Killed unfold_{kills}_ {npcId}");
        UnfoldedBosses[npcId] = kills + 1;
    }

    /// <summary>The victories over each boss, which decide how many of its attacks it uses in the next match.</summary>
    public BossUnfoldData[] GetBossUnfoldDatas()
        => Array.ConvertAll(unfoldingBosses, boss => new BossUnfoldData(boss, UnfoldedBosses.GetValueOrDefault(boss)));
}
