/*
 * Builds a scene for checking the top bar of a match: camera, light and ground first, then nine
 * copies of the bar stacked down the screen, and last three arrows pinned to targets in the world.
 * Each bar is made by the local function Row, which places it by the number of bars already in the
 * shared list of rows. Later lines reach the newest bar as rows[^1], so the order of the calls
 * decides which bar they change.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Startup;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>The top of a match's screen in every mode, one row each, and the arrows.</summary>
internal static class GoalsPage
{
    public static void Build()
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, 0.6f));
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat(".....,,,.........", 12)));
        var screen = Canvas.Create("Controls").Rect;
        var configs = MatchConfigs.All().ToList();
        // Single throws unless exactly one such config exists, so a missing or doubled config
        // stops the page here.
        var modes = configs.OfType<GameModesViewConfig>().Single();
        var (boss, cairn) = (modes.GetDataByModuleType(ModuleTypeEnum.Boss), modes.GetDataByModuleType(ModuleTypeEnum.CaptureObjective));
        var rows = new List<SceneObject>();

        // The second argument is the index of the last checkpoint reached: 2 activates three of
        // the four, 3 activates all of them.
        Walk([null, null, null, boss], 2);
        Walk([null, cairn, null, cairn], 1);
        Walk([null, null, null, modes.GetDataByModuleType(ModuleTypeEnum.Wave)], 0);
        Walk([null, null, null, null], 3);
        // Must directly follow the fourth Walk, because any row added in between would receive the
        // goal and the coins instead.
        var hunt = rows[^1];
        var enemies = configs.OfType<AllNPCViewCollection>().Single();
        var prey = enemies.GetConfigById(NpcId.SkeletonMage)!;
        hunt.GetFirstBelow<KillEnemiesCounterView>()!.ShowGoal(prey.NpcIcon, 7, 12);
        hunt.GetFirstBelow<CoinsCountView>()!.UpdateCounter(128);
        var endless = Row<LevelProgressBarView>();
        endless.InitializeInfiniteCounter();
        endless.SetInfiniteStageNumber(6);
        var waves = Row<WaveCounterView>();
        waves.ShowWaveCounterBar(5);
        waves.UpdateWaveCounterView(2);
        Capture(0.38f, heroes: 0);
        Capture(0.64f, heroes: 1);
        rows[^1].GetFirstBelow<EquipmentOrbCountView>()!.ShowCollectedEquipmentCount(2);
        // The items of the row above take the place of the coins.
        Row<BossHealthBarView>().Initialize(default, enemies.GetConfigById(NpcId.TrollBoss)!, element: null, health: 240, maxHealth: 6000);
        // Row has added the boss's bar by now, so it is that bar's coin counter that is hidden.
        rows[^1].GetFirstBelow<CoinsCountView>()!.Object.Active = false;

        var arrows = configs.OfType<NavigationConfig>().Single();
        Arrow(new(NavigationTargetType.Door), -14, 30);
        Arrow(new(NavigationTargetType.Enemy), -30, 2);
        Arrow(new(NavigationTargetType.Hero, HeroId.Warrior), -12, -30);

        // Builds a complete top bar but returns only the view that the caller wants to fill. The
        // offset uses the count before the new row is listed: 0 for the first, 118 for the second
        // and 944 for the ninth.
        T Row<T>() where T : class
        {
            var row = screen.AddRect("Row").FillTop(120, 0, 118 * rows.Count);
            rows.Add(row.Object);
            MatchTopBar.Build(row);
            row.Object.GetFirstBelow<PerkTimerView>()!.Object.Active = false;
            return row.Object.GetFirstBelow<T>()!;
        }

        LevelProgressBarView Walk(GameModeViewData?[] fights, int reached)
        {
            var bar = Row<LevelProgressBarView>();
            bar.AddCheckpoints(fights);
            // The bound is inclusive, so even 0 activates one checkpoint; an index past the end of
            // the fights would ask for a checkpoint that was not added.
            for (var position = 0; position <= reached; position++)
                bar.ActivateCheckpoint(position);
            return bar;
        }

        CaptureFlagProgressView Capture(float progress, int heroes)
        {
            var bar = Row<CaptureFlagProgressView>();
            bar.Appear();
            bar.SetProgress(progress, heroes);
            return bar;
        }

        void Arrow(NavigationTargetData target, float x, float z)
            => NavigationArrowView.Create(screen, default, arrows.GetNavigationData(target)!, viewActive: true)
                .PinToTarget(new SceneObject("Target") { Position = new Vector3(x, 0, z) }, CameraView.Main!);
    }
}
