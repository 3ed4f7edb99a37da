/*
 * Plays whole matches on a chain of map modules and checks that no errors are logged. The first
 * two tests give a hero many perks and item effects, or one world perk, and let
 * PlayThroughTheBridge drive it from the first room over the bridge into the next fight, where
 * ticks that allocate are counted. The third skips the fight before the bridge and steers by hand
 * from the pick to the second dash. Config gives all three the same seed and starting perks, and
 * the match's Override decides the input.
 */
using Cairnfall.Sim.Tests.Modes;
using static Cairnfall.Sim.Tests.Perks.Scenes;

namespace Cairnfall.Sim.Tests.Perks;

/// <summary>Real modules in replay mode: a fight, a bridge with its altar and the reload of the map, and the fight after it.</summary>
public class BridgesTest
{
    /// <summary>
    /// Bridge is the index of the bridge in Chain, counted from 0, so the two must change together.
    /// NextRoom is compared with activeLockedArea.
    /// </summary>
    private const int Bridge = 2, NextRoom = 30;

    private static readonly string[] Chain =
        ["start-landing", "std-thorn-steps", "bridge-planks", "std-shield-wall", "bridge-roots", "std-old-quarry"];

    public static TheoryData<WorldPerkId> WorldPerks => [.. Enum.GetValues<WorldPerkId>().Except([WorldPerkId.None])];

    [Theory]
    [InlineData(HeroId.Hunter)]
    [InlineData(HeroId.Warrior)]
    [InlineData(HeroId.Wizard)]
    [InlineData(HeroId.Shaman)]
    public void A_hero_with_all_its_perks_and_every_item_effect_plays_on_without_errors_or_garbage(HeroId hero)
    {
        using var log = new LogLines(LogLevel.Error);
        using var match = new Playthrough(hero, Config(), [.. PromisesTest.OfferedEffects.Select(effect => Item(effect, 10))]);
        match.Do(frame =>
        {
            // Skip(1) drops the first value of the enum. A perk without a hero id falls back to
            // this hero and passes the filter; one of another hero does not.
            foreach (var perk in Enum.GetValues<HeroPerkId>().Skip(1).Where(perk => (ConfigOf(perk).GetHeroId() ?? hero) == hero))
                frame.Get<HeroPerksComponent>(match.Hero).ActivatePerk(frame, perk, ConfigOf(perk).parameters);
        });
        PlayThroughTheBridge(match);
        Assert.Empty(log.Errors);
    }

    /// <summary>A second hero follows the first, for the link and for the meteors between them.</summary>
    [Theory, MemberData(nameof(WorldPerks))]
    public void A_world_perk_plays_on_without_errors_or_garbage(WorldPerkId perk)
    {
        using var log = new LogLines(LogLevel.Error);
        using var match = new Playthrough(HeroId.Hunter, Config(perk));
        match.Wait(1);
        var companion = match.Do(RoomMatch.CreateHero);
        PlayThroughTheBridge(match, frame => Follow(frame, companion, match.Hero));
        // Without this check a perk that never became active would pass with an empty log.
        Assert.Equal(perk, match.Frame.Global.currentWorldPerk);
        Assert.Empty(log.Errors);
    }

    /// <summary>The next fight is loaded when the room before the bridge is won.</summary>
    [Theory]
    [InlineData("bridge-planks")]
    [InlineData("bridge-roots")]
    [InlineData("bridge-arches")]
    public void A_hero_that_picks_at_once_and_dashes_twice_reaches_the_next_room(string bridge)
    {
        var config = Config();
        // Only the entry at index 2 is replaced, so the chain keeps six modules and Bridge stays
        // valid; with bridge-roots that module comes twice.
        config.proceduralMap = MapOf([.. Chain[..Bridge], bridge, .. Chain[(Bridge + 1)..]]);
        using var log = new LogLines(LogLevel.Error);
        using var match = new Playthrough(HeroId.Hunter, config);
        var picks = match.Hear<EventPerkActivated>(_ => "");
        match.Wait(1);
        match.Do(frame => frame.Get<SimTransform>(match.Hero).Position = HeadlessMatch.At(frame, Bridge - 1, new(0, 0, 30)));
        match.Wait(1);
        // The room is won by a signal instead of a fight, with the hero already moved into it.
        match.Do(frame => frame.Signals.CurrentLockedAreaFinished());
        match.Wait(15);
        match.Do(frame => frame.Get<SimTransform>(match.Hero).Position = HeadlessMatch.At(frame, Bridge, new(0, 0, 1)));
        var dashes = match.Hear<EventDashCast>(_ => "");
        var dash = TapDash with { attackDragged = true, attackRange = 1, movementPressed = true };
        // The lists are read anew at each call: the hero walks until a pick is heard, then dashes
        // until two dashes are counted, then walks again.
        match.Override = _ => picks.Count > 0 && dashes.Count < 2 ? dash : new() { movementPressed = true };
        PlayUntil(() => picks.Count > 0);
        var altar = AlongTheBridge();
        PlayUntil(() => dashes.Count == 2);
        match.Wait(8);
        // Measured from where the pick was heard, two dashes and 8 ticks must cover 10 to 12
        // units, so a dash that is cut short fails here.
        Assert.InRange(AlongTheBridge() - altar, 10, 12);

        match.Override = input => input;
        PlayUntil(() => match.Frame.Global.activeLockedArea == NextRoom);
        Assert.Empty(log.Errors);

        double AlongTheBridge() =>
            (match.Frame.Get<SimTransform>(match.Hero).Position - HeadlessMatch.At(match.Frame, Bridge, default)).Z.Number();

        // Enemies die at once, so that the hero just walks.
        void PlayUntil(Func<bool> isReached)
        {
            for (var tick = 0; !isReached(); tick++)
            {
                Assert.True(tick < 450, $"stuck at {AlongTheBridge()}");
                match.Do(frame => frame.Living<Npc>().ForEach(enemy => DeathMark.UseDeathMark(frame, enemy)));
            }
        }
    }

    private static RuntimeConfig Config(WorldPerkId worldPerk = WorldPerkId.None) => new()
    {
        Seed = 7,
        GameStage = 2,
        proceduralMap = MapOf(Chain),
        heroPerks = [new(HeroPerkId.MoreDamage, 1), new(HeroPerkId.Evasion, 1), new(HeroPerkId.NullShield, 1)],
        worldPerks = worldPerk == WorldPerkId.None ? [] : [new(worldPerk, 1)],
    };

    private static SimulationProceduralMap MapOf(string[] modules) =>
        new([.. modules.Select(module => new SimulationMapModule(GameFolder.Assets.Find<MapModuleConfig>($"modules/{module}")!))]);

    /// <summary>
    /// The hero dashes and casts now and then. It is hit like any other but kept at a third of a great health, which sets off what
    /// acts at low health. The first room warms the pools; after it, a few ticks may still grow one.
    /// </summary>
    private static void PlayThroughTheBridge(Playthrough match, Action<Frame>? eachTick = null)
    {
        // Frame 180 dashes and frame 225 casts the spell, for 180 % 90 is 0 and 225 % 90 is 45.
        // The other fields of the input are kept.
        match.Override = input => (match.Frame.Number % 90) switch
        {
            0 => input with { attackPressed = false, attackClicked = true, skillType = SkillType.Dash },
            45 => input with { attackPressed = false, attackClicked = true, skillType = SkillType.Spell },
            _ => input,
        };
        var ticksInNextRoom = 0;
        var wasteful = new List<string>();
        while (ticksInNextRoom < 450)
        {
            Assert.True(match.Frame.Number < 9000, $"stuck at {match.Frame.Get<SimTransform>(match.Hero).Position}");
            match.Do(frame =>
            {
                frame.Get<LivingObject>(match.Hero).SetHealth(frame, 3000, Tough);
                eachTick?.Invoke(frame);
            });
            // The area matters only until the count has begun. After that the 450 ticks run on
            // even if activeLockedArea changes.
            if (ticksInNextRoom == 0 && match.Frame.Global.activeLockedArea != NextRoom)
                continue;
            ticksInNextRoom++;
            if (match.Garbage > 0)
                wasteful.Add($"{match.Garbage} bytes in tick {match.Frame.Number}");
        }
        // Six ticks that allocate are allowed, however many bytes each took; a seventh fails, and
        // all are listed.
        Assert.True(wasteful.Count <= 6, string.Join(", ", wasteful));
    }

    /// <summary>The companion is pulled along on a short leash, and declines its offers.</summary>
    private static void Follow(Frame frame, EntityHandle companion, EntityHandle leader)
    {
        ref var place = ref frame.Get<SimTransform>(companion).Position;
        var way = frame.Get<SimTransform>(leader).Position - place;
        // At a distance of 5 the companion moves 4 and ends 1 away from the leader. The condition
        // also keeps a way of length zero from being normalized.
        if (way.Length > Fixed.One)
            place += way - way.Normalized;
        ref var perks = ref frame.Get<HeroPerksComponent>(companion);
        if (perks.maxTimeToPickPerk.running)
            perks.PickPerk(frame, HeroPerkId.None);
    }
}
