using Cairnfall.App.Save;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;
using static Cairnfall.App.Save.QuestTypeId;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The sign at the head of a quest's row.</summary>
internal static class QuestSigns
{
    public static (Icon Sign, Hue Hue) Of(QuestTypeId type) => type switch
    {
        KillEnemiesQuest => (Icons.Sword, Palette.Steel),
        KillEnemyQuest => (Icons.Target, Palette.Red),
        KillBossesQuest => (Icons.Skull, Palette.Red),
        KillChampionsQuest => (Icons.Crown, Palette.Gold),
        DoubleKillsQuest => (ModeSigns.Waves, Palette.Steel),
        KillsAfterDashQuest => (ItemEffectSigns.Haste, Palette.Charge),
        EnemiesKilledBySpellsQuest => (Icons.Spark, Palette.Violet),
        KillEnemiesByTrapsQuest => (ItemEffectSigns.Teeth, Palette.Steel),
        DestroyDestructibleQuest => (ItemEffectSigns.Burst, Palette.Orange),
        CollectDropQuest => (Icons.Basket, Palette.Green),
        CollectGoldQuest => (Icons.Coin, Palette.Gold),
        OpenChestQuest => (Icons.Chest, Palette.Orange),
        PlayGameQuest => (Icons.Flag, Palette.Green),
        WinGameQuest => (Icons.Trophy, Palette.Gold),
        WinGameWithMinHealthValueQuest => (Icons.Heart, Palette.Health),
        _ => (Icons.Scroll, Palette.Gold),
    };
}
