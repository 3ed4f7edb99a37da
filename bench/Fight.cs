/*
 * Times whole ticks of a crowded match and prints their mean, the worst one and the bytes
 * allocated. Time runs ten rounds; in each, Play sets up a game with Begin, warms it up and lowers
 * the entries of a shared array wherever a tick was faster. Begin has a fixed order: input and
 * player data first, then ticks until both heroes exist, and only then perks, places and traps.
 * The second hero is a bot, or a second local player if there is an exchange.
 */
using System.Diagnostics;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>
/// The fullest fight that the game has: a shaman with allies and a bot, both with every perk and element that fits them, among
/// twenty-five enemies, between traps and under falling meteors. No hero or enemy dies, so the fight goes on.
/// </summary>
public static class Fight
{
    /// <summary>
    /// The 900 timed ticks span fifteen spell periods, so each round measures the same mix of
    /// spells and attacks.
    /// </summary>
    private const int Count = 25, Allies = 4, WarmUp = 3600, Ticks = 900, Rounds = 10;

    /// <summary>Ticks from one tap on the spell to the next. In between, the players hold the attack.</summary>
    private const int SpellPeriod = 60;

    private static readonly AssetId ally = AssetId.Of("allies/bone-friend");
    private static readonly NpcId[] kinds = [NpcId.Skeleton, NpcId.SkeletonMage, NpcId.Shield, NpcId.Giant, NpcId.Assassin, NpcId.Sniper];

    private static readonly ItemEffectId[] elements =
    [
        ItemEffectId.FireElementalDamage, ItemEffectId.IceElementalSlow, ItemEffectId.ElectricElementalChance,
        ItemEffectId.CorruptionElementalPercent,
    ];

    public static void Run() => Time("tick", aim: 0.25, worstAim: 1, () => null);

    /// <summary>With an exchange a second player takes the bot's place.</summary>
    internal static void Time(string name, double aim, double worstAim, Func<IExchange?> exchange)
    {
        var best = new double[Ticks];
        // Starts at the maximum, so the first round replaces each entry.
        Array.Fill(best, double.MaxValue);
        var (garbage, cast) = (0L, "");
        // The factory is called once per round, so it can give each game an exchange of its own.
        // Garbage and cast are overwritten and end up as those of the last round, unlike the
        // times, which are the best of all ten.
        for (var round = 0; round < Rounds; round++)
            (garbage, cast) = Play(best, exchange());
        Console.WriteLine($"{name} {best.Average():0.000} ms {aim}");
        // A tick counts as slow here only if it was slow in every round.
        Console.WriteLine($"worst-{name} {best.Max():0.000} ms {worstAim}");
        Console.WriteLine($"garbage {garbage} bytes 0 ({cast})");
    }

    /// <summary>The same fight in every round; each tick keeps its best time, which filters out other load on the machine.</summary>
    private static (long Garbage, string Cast) Play(double[] best, IExchange? exchange)
    {
        using var game = Begin(exchange);
        var frame = game.VerifiedFrame;
        for (var tick = 0; tick < WarmUp; tick++)
        {
            KeepAllies(frame);
            game.Tick();
        }
        // The byte count spans the whole loop below, so what KeepAllies allocates is included,
        // although its time is not.
        var warm = GC.GetAllocatedBytesForCurrentThread();
        for (var tick = 0; tick < Ticks; tick++)
        {
            KeepAllies(frame);
            var start = Stopwatch.GetTimestamp();
            game.Tick();
            best[tick] = Math.Min(best[tick], Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        // A tuple is evaluated from left to right, so the counter is read before the text
        // allocates. Allies are counted among the Npc components too, hence the subtraction.
        return (GC.GetAllocatedBytesForCurrentThread() - warm, $"at the end {Living<Hero>(frame)} heroes, {Living<AllyNPC>(frame)} allies, "
            + $"{Living<Npc>(frame) - Living<AllyNPC>(frame)} enemies, {frame.Global.currentWorldPerk}");
    }

    private static SimGame Begin(IExchange? exchange)
    {
        var game = new SimGame(new MatchSetup
        {
            Rules = new MatchRules(),
            Assets = SimulationAssets.All,
            Config = new RuntimeConfig
            {
                Seed = 7,
                GameStage = 1,
                targetPlayerCount = 2,
                proceduralMap = new([new(SimulationAssets.Find<MapModuleConfig>("modules/practice")!)]),
                worldPerks = [new(WorldPerkId.Meteor, 1)],
                bots = exchange is null ? [SetupOf(HeroId.Hunter)] : [],
            },
            PlayerCount = 2,
            LocalPlayers = exchange is null ? [new(0)] : [new(0), new(1)],
            Exchange = exchange,
        });
        game.Callbacks.Subscribe<PollInput>(game, Press);
        Enter(game, 0, HeroId.Shaman);
        if (exchange is not null)
            Enter(game, 1, HeroId.Hunter);
        // The heroes appear only as the game ticks. Bless and Gather loop over those present and
        // would pass over a hero that came later.
        while (game.VerifiedFrame.Global.totalHeroCount < 2)
            game.Tick();
        Bless(game.VerifiedFrame);
        Gather(game.VerifiedFrame);
        LayTraps(game.VerifiedFrame);
        return game;
    }

    /// <summary>
    /// Frame 120 gives an empty input, 121 taps the spell, and 122 to 179 hold the attack. The
    /// empty frame releases the attack before the tap.
    /// </summary>
    private static void Press(PollInput poll)
    {
        var word = default(Engine.Input);
        word.Serialize((poll.Game.PredictedFrame.Number % SpellPeriod) switch
        {
            0 => default,
            1 => new InputData { skillType = SkillType.Spell, attackClicked = true },
            _ => new InputData { attackPressed = true },
        });
        poll.SetInput(word);
    }

    internal static void Enter(SimGame game, int player, HeroId hero)
        => game.SendPlayerData(new PlayerSlot(player), new RuntimePlayer { heroSetup = SetupOf(hero, $"{player}") });

    /// <summary>
    /// Without a player, as for the bot, the hero gets no item effects; a player's hero gets each
    /// element with a value of 20.
    /// </summary>
    private static HeroSetup SetupOf(HeroId hero, string? player = null) => new()
    {
        playerId = player,
        heroId = hero,
        heroLevel = 1,
        dashConfigRef = new(AssetId.Of("dash/roll")),
        heroItemEffects = player is null ? [] : [.. elements.Select(element => new HeroItemEffect(element, 20))],
    };

    private static void Bless(Frame frame)
    {
        foreach (var (_, hero, perks) in frame.Each<Hero, HeroPerksComponent>())
        {
            var heroId = frame.Find(hero.Value.heroConfig)!.heroId;
            // GetValues sorts by value, so Skip(1) leaves out the lowest id.
            foreach (var id in Enum.GetValues<HeroPerkId>().Skip(1))
            {
                // A perk that names no hero falls back to this hero's id and so passes. One tied
                // to another hero is refused, and an id without a config is skipped.
                if (frame.GetHeroPerkConfig(id) is { } perk && (perk.GetHeroId() ?? heroId) == heroId)
                    perks.Value.ActivatePerk(frame, id, perk.parameters);
            }
        }
    }

    /// <summary>An ally that has fallen is replaced at once.</summary>
    private static void KeepAllies(Frame frame)
    {
        var shaman = RealPlayer.FindHero(frame, new PlayerSlot(0));
        // Counts attempts, not successes, so a refused spawn can't keep the loop going. With two
        // allies alive, it tries twice.
        for (var count = Living<AllyNPC>(frame); count < Allies; count++)
            AllyNpcSystem.TrySpawnAllyNpc(frame, EntityHandle.None, shaman, ally, frame.Get<SimTransform>(shaman), isSpell: true);
    }

    private static void LayTraps(Frame frame)
    {
        for (var i = 0; i < 12; i++)
        {
            var trap = frame.Create(AssetId.Of(i % 3 == 0 ? "things/vent" : "things/spikes"));
            // Six pairs at x -5, -3 and so on to 5, one trap of each pair at z 2 and the other at
            // -3. Every third trap is a vent, which makes four vents and eight spikes.
            frame.Get<SimTransform>(trap).Position = Middle(frame) + new FixedVec3(i / 2 * 2 - 5, 0, i % 2 == 0 ? 2 : -3);
        }
        // Called by hand, and after the loop, so that the new traps are already in the frame.
        new AllEnviroMechanicsSystem().OnInit(frame);
    }

    private static FixedVec3 Middle(Frame frame)
        => new FixedVec3(0, 0, 37) + frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, 0).offset;

    private static int Living<T>(Frame frame) where T : unmanaged, IComponent
    {
        var count = 0;
        foreach (var _ in frame.FilterAlive<T>())
            count++;
        return count;
    }

    /// <summary>
    /// Also decides who can't die, so it must run after the heroes have spawned.
    /// </summary>
    internal static void Gather(Frame frame)
    {
        var middle = Middle(frame);
        var side = 1;
        // The side is lowered before it is used: the first hero stands at x -1, the second at -3.
        foreach (var (_, _, place) in frame.Each<Hero, SimTransform>())
            place.Value.Position = middle + new FixedVec3(side -= 2, 0, 0);
        for (var i = 0; i < Count; i++)
        {
            NpcFactory.CreateNpc(
                frame, kinds[i % kinds.Length], false, middle + new FixedVec3(2 * (i % 13) - 12, 0, i < 13 ? 5 : -6), FixedQuat.Identity,
                new() { isAggressive = true, aggroTriggerId = -1 }, forcedLevel: 1);
        }
        // Comes last, so that it reaches heroes and new enemies alike. Allies that KeepAllies
        // spawns later don't get this amount, so they can fall and be replaced.
        foreach (var living in frame.FilterAlive<LivingObject>())
            living.Value.Initialize(frame, 1_000_000);
    }
}
