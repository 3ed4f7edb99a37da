using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using static Cairnfall.App.Save.QuestsListId;
using static Cairnfall.App.Save.QuestTypeId;

namespace Cairnfall.App.Tests.Meta;

/// <summary>The lists hold three quests each; the short one refills every six hours.</summary>
public sealed class QuestsTests
{
    private static PlayerSaveModel Player => Visit.Get<PlayerSaveModel>();
    private static QuestsModel Quests => Visit.Get<QuestsModel>();

    [Theory]
    [InlineData(5, 0, 1)]
    [InlineData(15, 3, 3)]
    [InlineData(7 * 24 + 1, 3, 5)]
    [InlineData(-48, 0, 6)]
    public void An_empty_list_is_refilled_when_a_period_has_ended_and_keeps_its_rhythm(int hoursAway, int quests, int hoursToNext)
    {
        using var visit = new Visit();
        visit.Wait(2);
        Assert.Equal(6, Quests.ActiveQuestsLogics.Count);
        ReplaceQuests();

        ServerTime.UpdateTime(ServerTime.Now.AddHours(hoursAway));
        visit.Wait(0.2);

        Assert.Equal(quests, Player.GetSavedQuests(Quests6hList).Count);
        Assert.Equal(hoursToNext, Quests.GetRefillTimer(Quests6hList)!.TimeLeft / 3600, 0.01);
        Assert.Empty(visit.Errors);
    }

    [Fact]
    public void Drawn_quests_never_repeat_in_a_list_and_all_have_a_text()
    {
        using var visit = new Visit();
        visit.Wait(2);
        var seen = new HashSet<QuestTypeId>();
        for (var round = 0; round < 200; round++)
        {
            var list = round % 2 == 0 ? Quests6hList : QuestsDailyList;
            ReplaceQuests();
            Quests.TryFillQuests(list, ignoreTimers: true);
            var drawn = Player.GetSavedQuests(list).Values;
            Assert.Equal(3, drawn.DistinctBy(quest => (quest.QuestTypeId, quest.TypeValue)).Count());
            Assert.True(drawn.Count(quest => quest.IsHeroQuest) <= 1 && drawn.All(quest => !quest.IsCompleted));
            // Bound to the Shaman, whose skill is the golem, this quest would block its place for ever.
            Assert.DoesNotContain(drawn, quest => quest is { QuestTypeId: EnemiesKilledBySpellsQuest, IsHeroQuest: true });
            Assert.All(Quests.ActiveQuestsLogics.Values, logic => Assert.Matches(@"^[^{]+$", logic.GetQuestDescription()));
            seen.UnionWith(drawn.Select(quest => quest.QuestTypeId));
        }
        var tier = Visit.Get<TrophiesModel>().CurrentTier;
        var offered = tier.quests6h.Concat(tier.questsDaily).Select(quest => AppContent.All.Find(quest)!.questTypeId);
        Assert.Equal(offered.Distinct().Order(), seen.Order());
        Assert.Empty(visit.Errors);
    }

    [Fact]
    public void A_lost_match_advances_the_quests_that_it_concerns_once()
    {
        using var visit = Visit.ThatPlays("--match", "practice");
        visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroComponent is not null);
        (QuestSavedData Quest, int Expected)[] cases =
        [
            (Quest(PlayGameQuest), 1), (Quest(WinGameQuest), 0), (Quest(KillEnemiesQuest), 12), (Quest(KillChampionsQuest), 3),
            (Quest(KillEnemyQuest, (int)NpcId.Giant), 2), (Quest(KillEnemyQuest, (int)NpcId.Sniper), 0),
            (Quest(KillEnemiesQuest, hero: HeroId.Warrior), 0), (Quest(PlayGameQuest, progress: 10), 10),
        ];
        ReplaceQuests([.. cases.Select(one => one.Quest)]);
        var frame = KelSimulation.Frame!;
        var kills = frame.JexResolveDictionary(frame.Global.gameplayData.npcKilledCounters);
        kills.Set(NpcId.Skeleton, new NpcKillCount { allKills = 10, championKills = 1 });
        kills.Set(NpcId.Giant, new NpcKillCount { allKills = 2, championKills = 2 });

        KelSimulation.SendCommand(new FinishGameCommand { isWin = false });
        visit.Wait(() => KelSimulation.IsGameOver);
        visit.Wait(2);

        Assert.Equal(cases.Select(one => one.Expected), cases.Select(one => one.Quest.QuestProgress));
    }

    /// <summary>Content used to bind wins to a hero, and still binds kills. The third quest is one only a later version knows.</summary>
    [Fact]
    public void A_stored_quest_to_win_as_a_weak_hero_goes_on_for_any_hero()
    {
        using var visit = Visit.ThatPlays("--match", "practice");
        visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroComponent is not null);
        QuestTypeId[] types = [WinGameQuest, KillEnemiesQuest, MergeItemQuest];
        var quests = Array.ConvertAll(types, type => Quest(type, hero: HeroId.Shaman, progress: 4));
        ReplaceQuests(quests);

        KelSimulation.SendCommand(new FinishGameCommand { isWin = true });
        visit.Wait(() => KelSimulation.IsGameOver);

        Assert.Equal([HeroId.None, HeroId.Shaman, HeroId.Shaman], quests.Select(quest => quest.HeroId));
        Assert.Equal([5, 4, 4], quests.Select(quest => quest.QuestProgress));
    }

    [Fact]
    public void A_claim_pays_once_and_counts_for_the_other_quests()
    {
        using var visit = new Visit();
        visit.Wait(2);
        var done = Quest(CollectGoldQuest, progress: 10);
        done.QuestRewards = [new(QuestRewardsId.GoldReward, 50), new(QuestRewardsId.BattlePassReward, 5)];
        QuestSavedData[] others = [Quest(CollectGoldQuest), Quest(ClaimQuestQuest), Quest(ClaimHardQuestQuest)];
        ReplaceQuests([done, .. others]);
        var (key, coins, tokens) = (Player.Quests.Keys.Min(), Player.GetCurrencyAmount(CurrencyType.Coins), 0);
        Visit.Get<AddBattlePassTokensFromQuestSignal>().AddListener(amount => tokens += amount);

        Quests.ClaimQuest(key);
        Quests.ClaimQuest(key);

        Assert.Equal((coins + 50, 5), (Player.GetCurrencyAmount(CurrencyType.Coins), tokens));
        Assert.Equal([50, 1, 0], others.Select(quest => quest.QuestProgress));
    }

    [Theory]
    [InlineData(9, 9, 0)]
    [InlineData(10, 0, 3)]
    public void A_top_up_costs_ten_gems_and_leaves_the_timer(int gems, int gemsLeft, int quests)
    {
        using var visit = new Visit();
        visit.Wait(2);
        ReplaceQuests();
        Player.SetCurrencyAmount(CurrencyType.Gems, gems);
        var next = Quests.GetNextRefillTime(QuestsDailyList);

        Visit.Get<RefillQuestsSignal>().Dispatch(CurrencyType.Gems, QuestsDailyList);

        Assert.Equal((gemsLeft, quests), (Player.GetCurrencyAmount(CurrencyType.Gems), Player.GetSavedQuests(QuestsDailyList).Count));
        Assert.Equal(next, Quests.GetNextRefillTime(QuestsDailyList));
    }

    [Fact]
    public void A_quest_of_an_unknown_type_stays_in_the_save_without_a_logic()
    {
        using var visit = new Visit();
        visit.Wait(2);
        ReplaceQuests(Quest(MergeItemQuest), Quest(PlayGameQuest));
        Assert.Equal((2, 1), (Player.Quests.Count, Quests.ActiveQuestsLogics.Count));
    }

    private static QuestSavedData Quest(QuestTypeId type, int target = -1, HeroId hero = HeroId.None, int progress = 0) => new()
    {
        QuestsListId = QuestsDailyList, QuestTypeId = type, TypeValue = target, HeroId = hero,
        QuestProgress = progress, MaxQuestProgress = 10,
    };

    private static void ReplaceQuests(params QuestSavedData[] quests)
    {
        Player.Quests = quests.ToDictionary(_ => Player.GetQuestSaveKey());
        Quests.Initialize();
    }
}
