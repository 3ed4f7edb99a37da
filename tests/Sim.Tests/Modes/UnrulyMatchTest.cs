/*
 * Plays one whole match in each of five game modes and requires that it ends in time and logs no
 * error. Draw builds the configuration, Fumble spoils the input of both players, Bless prepares
 * the heroes once, and KnockDown then fells one between random stretches of play. Every choice
 * made here comes from the seed, directly or through a Random seeded from it, so a failing seed
 * can be replayed. The draws share one sequence: adding, removing or reordering one changes those
 * after it.
 */
namespace Cairnfall.Sim.Tests.Modes;

/// <summary>Two humans and mostly a bot, with random blessings, falls and fumbled buttons. Finds what no one thought of testing.</summary>
public sealed class UnrulyMatchTest
{
    private const int PressTicks = 8, IdleTicks = 500, LongestMatch = 500 * Frame.TicksPerSecond;

    /// <summary>
    /// The seed picks the mode by its remainder: 10 % 5 gives the first and 14 % 5 the last. A new
    /// mode here needs another seed in the test, and shifts which seed plays which mode.
    /// </summary>
    private static readonly GameModeId[] Modes =
    [
        GameModeId.BossFightMode, GameModeId.WavesOfEnemiesMode, GameModeId.KillXEnemiesMode, GameModeId.CaptureTheObjectiveMode,
        GameModeId.InfiniteRoguelikeMode,
    ];

    private static readonly HeroPerkId[] Blessings = [.. Enum.GetValues<HeroPerkId>().Where(id => id != HeroPerkId.None)];

    /// <summary>One seed for each mode. The third once found a room whose fight could never begin.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(11)]
    [InlineData(12)]
    [InlineData(13)]
    [InlineData(14)]
    public void A_match_comes_to_an_end_whatever_its_heroes_do(int seed)
    {
        var chance = new Random(seed);
        using var log = new LogLines(LogLevel.Error);
        using var duo = new Duo(Draw(seed, chance));
        foreach (var player in duo.Players)
        {
            player.Join((HeroId)chance.Next(1, 5));
            // Each player gets a generator of its own, so how often one player's input is asked
            // for does not alter the other's.
            player.Override = Fumble(new Random(chance.Next()));
        }
        duo.Play(10);
        // GetItems may draw the same blessing twice, so a perk can also be given again to a hero
        // who has it.
        duo.Do(Bless(chance.GetItems(Blessings, 4)));
        while (!duo.Frame.IsGameEnded)
        {
            // Without this limit a stuck match would loop for ever. It is checked between
            // stretches, so a match may overrun it by up to 199 ticks.
            Assert.True(duo.Frame.Number < LongestMatch, $"Stuck: the host at {duo.Host.Position}, the guest at {duo.Guest.Position}");
            duo.Play(chance.Next(10, 200));
            duo.Do(KnockDown(chance.Next(3), getsUpByPerk: chance.Next(2) == 0));
        }
        Assert.Empty(log.Errors);
    }

    private static RuntimeConfig Draw(int seed, Random chance)
    {
        var config = Duo.ConfigOf(Modes[seed % Modes.Length], hasBot: chance.Next(3) > 0);
        config.Seed = seed;
        // The first three modules and the last keep the match short but leave it a proper end.
        config.proceduralMap = new([.. config.proceduralMap.modules[..3], config.proceduralMap.modules[^1]]);
        config.heroPerks = [.. Blessings.Select(id => new HeroPerksPossibilityStruct(id, 1))];
        config.worldPerks =
        [
            .. Enum.GetValues<WorldPerkId>().Where(id => id != WorldPerkId.None).Select(id => new WorldPerksPossibilityStruct(id, 1)),
        ];
        return config;
    }

    /// <summary>Every hero gets these blessings, and can be hurt only by KnockDown.</summary>
    private static Action<Frame> Bless(HeroPerkId[] blessings) => frame =>
    {
        foreach (var (_, _, perks, modifiers) in frame.Each<Hero, HeroPerksComponent, AllModifiersComponent>())
        {
            modifiers.Value.ActivateModifier(frame, ModifierType.Immune, 0);
            foreach (var blessing in blessings)
                Give(frame, perks.Value, blessing);
        }
    };

    private static void Give(Frame frame, in HeroPerksComponent perks, HeroPerkId blessing) =>
        perks.ActivatePerk(frame, blessing, frame.GetHeroPerkConfig(blessing)!.parameters);

    /// <summary>One hero falls, unless another still lies: the match is not to be lost.</summary>
    private static Action<Frame> KnockDown(int number, bool getsUpByPerk) => frame =>
    {
        var heroes = new List<EntityHandle>();
        foreach (var hero in frame.Each<Hero>())
            heroes.Add(hero.Entity);
        // The next call tries again, so a skipped fall only delays the trouble.
        if (heroes.Exists(hero => frame.Has<DeadObject>(hero)) || frame.Global.finishGameData.finishGameInitialized)
            return;
        var victim = heroes[number % heroes.Count];
        if (getsUpByPerk)
            Give(frame, frame.Get<HeroPerksComponent>(victim), HeroPerkId.HeroResurrection);
        ref var modifiers = ref frame.Get<AllModifiersComponent>(victim);
        // Immunity is lifted for this one blow and restored right after it, so that nothing else
        // can kill a hero in between.
        modifiers.DeactivateModifierManually(frame, ModifierType.Immune);
        new Attack(EntityHandle.None, 1_000_000, DamageType.Inevitable).AddSingleTarget(victim).Perform(frame);
        modifiers.ActivateModifier(frame, ModifierType.Immune, 0);
    };

    /// <summary>Now and then aims a dash or a spell anywhere, and stands idle a quarter of the time, so that others have to wait.</summary>
    private static Func<uint, int, uint> Fumble(Random chance)
    {
        var (skill, angle, isIdle) = (default(SkillType?), 0, false);
        return (word, tick) =>
        {
            // Idleness is drawn anew every 500 ticks and wins over a press. As 500 is no multiple
            // of 8, it can cut a press short at its fifth tick, before the release.
            if (tick % IdleTicks == 0)
                isIdle = chance.Next(4) == 0;
            if (tick % PressTicks == 0)
                (skill, angle) = (chance.Next(15) == 0 ? (SkillType)chance.Next(1, 3) : null, chance.Next(-180, 180));
            // A press is held for seven ticks and released on the eighth: with ticks 16 to 23, the
            // click comes at 23.
            var isReleased = tick % PressTicks == PressTicks - 1;
            return isIdle ? 0 : skill is not { } pressed ? word : InputSerializer.Serialize(new()
            {
                skillType = pressed, attackPressed = !isReleased, attackClicked = isReleased, attackDragged = true, attackRange = 1,
                attackAngle = angle,
            });
        };
    }
}
