namespace Cairnfall.Sim.Tests.Modes;

public class GameModesTest
{
    private const GameModeId Boss = GameModeId.BossFightMode, Waves = GameModeId.WavesOfEnemiesMode,
        Endless = GameModeId.InfiniteRoguelikeMode;

    /// <summary>A letter for each hero (alive, dead, or dead and about to rise), then the indexes of modules whose room is won.</summary>
    [Theory]
    [InlineData(Boss, "aa", "1", "")]
    [InlineData(Boss, "ad", "1", "")]
    [InlineData(Boss, "dd", "1", "defeat")]
    [InlineData(Boss, "dr", "1", "")]
    [InlineData(Boss, "aa", "2", "victory")]
    [InlineData(Waves, "dd", "2", "victory")]
    [InlineData(Endless, "dd", "", "defeat")]
    [InlineData(Endless, "dd", "1", "victory")]
    [InlineData(Endless, "aa", "1", "")]
    [InlineData(GameModeId.None, "dd", "2", "")]
    public void Rooms_and_heroes_decide(GameModeId mode, string heroes, string won, string outcome)
    {
        var judge = new AllGameModesSystem();
        var verdict = new Verdict();
        using var frame = SmallMatch.Start(
            new RuntimeConfig { CurrentGameMode = mode, proceduralMap = new(new SimulationMapModule[3]) }, judge, verdict);
        var areas = frame.JexAllocateDictionary(frame.Global.lockedAreas, 4);
        frame.Global.lockedAreas = areas.Ptr;
        foreach (var module in new[] { 1, 2 })
        {
            var isWon = won.Contains($"{module}");
            areas.Set(
                10 * module, new() { globalModuleIndex = module, state = isWon ? LockedAreaState.Finished : LockedAreaState.SpawnFight });
        }
        foreach (var state in heroes)
            AddHero(frame, state);

        judge.Update(frame);
        Assert.Equal(outcome, verdict.Said);
    }

    [Fact]
    public void Who_plays_alone_has_not_lost_while_he_may_come_back()
    {
        using var frame = SmallMatch.Start(new RuntimeConfig());
        AddHero(frame, 'd');
        FinishGameSystem.CheckAndMarkHeroRevival(frame);
        Assert.False(FinishGameSystem.CheckIfAllHeroesDied(frame));

        new HeroReviveTimedOutCommand().Execute(frame, 0);
        Assert.True(FinishGameSystem.CheckIfAllHeroesDied(frame));
    }

    [Fact]
    public void A_hero_who_falls_after_the_victory_is_offered_no_revive()
    {
        using var frame = SmallMatch.Start(new RuntimeConfig());
        AddHero(frame, 'd');
        frame.Global.finishGameData.finishGameInitialized = true;
        FinishGameSystem.CheckAndMarkHeroRevival(frame);
        Assert.False(frame.Global.heroWaitingForRevival);
    }

    private static void AddHero(Frame frame, char state)
    {
        var hero = frame.Create();
        frame.Set(hero, new Hero());
        frame.Set(hero, new LivingObject());
        var perks = frame.AllocateDictionary<HeroPerkId, PerkData>(1);
        perks.Set(HeroPerkId.HeroResurrection, new PerkData { active = state == 'r' });
        frame.Set(hero, new HeroPerksComponent { perksData = perks.Ptr });
        if (state == 'a')
            frame.Get<LivingObject>(hero).Initialize(frame, 100);
        frame.Global.totalHeroCount++;
    }

    private sealed class Verdict : SignalOnlySystem, ISignalGameVictory, ISignalGameDefeat
    {
        public string Said { get; private set; } = "";

        public void GameVictory(Frame frame) => Said += "victory";
        public void GameDefeat(Frame frame) => Said += "defeat";
    }
}
