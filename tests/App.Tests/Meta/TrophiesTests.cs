/*
 * Checks how a number of trophies becomes a world, an island, a tier of the trophy road and a list
 * of new enemies, and how a gain is multiplied, reported and credited late. Tests of the reading
 * side write the number straight into the save, while the others go through AddTrophies or a new
 * start. Save and Trophies look up the models anew on each use, so they follow when one visit ends
 * and the next begins. Start prepares a visit with the tutorial done, and RotationTests builds on
 * it as well.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Tests.Services;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Meta;

public sealed class TrophiesTests
{
    private static PlayerSaveModel Save => Visit.Get<PlayerSaveModel>();
    private static TrophiesModel Trophies => Visit.Get<TrophiesModel>();

    [Fact]
    public void Trophies_give_the_place_on_the_map_and_on_the_road()
    {
        using var visit = Start(new MemoryDisk());
        // With this index the chests to open are the road's tier less 2: 1 at tier 3, and -2 at
        // tier 0.
        Save.TrophyRoadClaimedChestIndex = 2;
        (int Trophies, string Place)[] cases =
        [
            (0, "0.0 #0 False 0 1700-1950"), (149, "0.4 #4 False 0 1700-1950"), (150, "1.0 #5 False 0 1700-1950"),
            (1699, "2.4 #14 False 0 1700-1950"), (1700, "2.4 #14 True 0 1700-1950"), (2450, "2.4 #14 True 3 2450-2700"),
        ];
        // Each text reads world.island, running index, whether the last island is done, road tier
        // and range. From 149 to 150 the island starts again at 0 in the next world while the
        // index runs on from 4 to 5. From 1699 to 1700 the place stays the same and only the
        // completion changes.
        foreach (var (count, place) in cases)
        {
            Save.Trophies = count;
            var road = Visit.Get<TrophyRoadModel>().CalculateTrophyRoadData();
            Assert.Equal(place, $"{Trophies.CurrentWorldId}.{Trophies.CurrentIslandId} #{Trophies.CalculateCurrentIslandIndex()} "
                + $"{Trophies.IsLastIslandCompleted} {road.Tier} {road.TrophyRange.Min}-{road.TrophyRange.Max}");
            Assert.Equal(road.Tier - 2, road.ChestsToOpen);
        }

        Save.Trophies = 150;
        Assert.Equal((true, false), (Trophies.IsIslandUnlocked(1, 0), Trophies.IsIslandUnlocked(1, 1)));
        Assert.Equal(150, Trophies.GetIslandTrophyTier(1, 0));
        Assert.Equal([NpcId.Giant, NpcId.Sniper], Trophies.GetUnlockedNPCs(299));
        Assert.Empty(visit.Errors);
    }

    /// <summary>There are twice as many islands as tiers that bring enemies, so some must share one.</summary>
    [Fact]
    public void The_map_calls_no_enemy_new_on_more_than_three_islands()
    {
        using var visit = Start(new MemoryDisk());
        var islands = Visit.Get<MapViewConfig>().Worlds.SelectMany(world => world.islands).Where(island => !island.isTutorial);
        // Asks for each island at the last number of trophies that still belongs to it, then
        // counts on how many islands each enemy is named.
        var faces = islands.SelectMany(island => Trophies.GetUnlockedNPCs(island.maxTrophies - 1)).CountBy(enemy => enemy).ToList();
        // Assert.All passes on an empty list, so this makes sure that there was something to
        // check.
        Assert.NotEmpty(faces);
        Assert.All(faces, face => Assert.InRange(face.Value, 1, 3));
    }

    [Fact]
    public void The_gold_pass_multiplies_trophies_and_a_tier_that_is_left_is_reported()
    {
        using var visit = Start(new MemoryDisk());
        Save.Trophies = 140;
        Save.IsCurrentBattlePassPremium = true;
        TrophiesChangedData? told = null;
        Visit.Get<TrophiesChangedSignal>().AddListener(change => told = change);

        // The pass adds a quarter: 11 becomes 13.75, of which 13 are credited. 140 and 13 make
        // 153, which crosses the border at 150, so the change leads from island 0.4 to 1.0.
        Trophies.AddTrophies(11);

        Assert.Equal(new TrophiesChangedData(0, 4, 4, false, 3, 1, 0, 5, false, 4, TrophiesAdded: 13), told);
        Trophies.AddTrophies(1);
        // Single covers both gains, so the second one, within the new tier, may not report the old
        // tier again.
        Assert.Equal("trophyTierId=3", visit.Events("TrophyTierCompleted").Single().Describe());
    }

    [Theory]
    [InlineData(TutorialStep.ThirdTutorialCompleted, 20, 0)]
    [InlineData(TutorialStep.HeroUpgraded, 0, 20)]
    public void Trophies_that_the_map_never_showed_are_credited_once_at_the_next_start(TutorialStep step, int credited, int waiting)
    {
        var disk = new MemoryDisk();
        using (var first = Start(disk))
        {
            Save.TutorialStep = step;
            Visit.Get<LocalPlayerSaveModel>().RewardsData = new RewardsData(20, 35, null);
            first.Wait(3);
        }
        // The second start would turn 20 trophies into 40 if the first had left the waiting reward
        // in the save.
        for (var start = 0; start < 2; start++)
        {
            using var visit = new Visit(disk);
            visit.Wait(5);
            var rewards = Visit.Get<LocalPlayerSaveModel>().RewardsData!;
            Assert.Equal((credited, waiting), (Save.Trophies, rewards.Trophies));

            // The coins have been paid; the next match that is given up must not show them.
            Assert.Equal(waiting > 0 ? 35 : 0, rewards.CoinsCollected);
        }
    }

    internal static Visit Start(IDisk disk)
    {
        // Step and stage are set after the visit has started, so that start still runs as for a
        // new player. A later visit on the same disk starts with the finished tutorial.
        var visit = new Visit(disk);
        visit.Wait(3);
        Save.TutorialStep = TutorialStep.ThirdTutorialCompleted;
        Save.CurrentStage = 3;
        return visit;
    }
}
