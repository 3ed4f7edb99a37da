/*
 * Plays short matches with computer-driven heroes and checks what the bots do: joining, following,
 * breaking crates, reviving, dodging and finding paths. Most tests build a RoomMatch from a drawn
 * yard, add a bot with AddBot or hand over a hero, put everyone in place and let ticks pass.
 * Events are collected by Hear, which gives a list that grows as the match runs, so it has to be
 * called before the ticks of interest. Times are written as ticks, 30 to the second.
 */
using Cairnfall.Sim.Tests.Modes;

namespace Cairnfall.Sim.Tests.Enemies;

/// <summary>A bot with the game's own trees, beside a player who stands where the test puts it.</summary>
public class BotsTest
{
    /// <summary>A crate shuts the only way between the two halves.</summary>
    private static readonly string Narrows = RoomMatch.WithYard("""
        ##........##
        ##........##
        ##........##
        ##........##
        ##~~~C~~~~##
        ##........##
        ##..P.P.P.##
        """);

    /// <summary>
    /// Replaces the row of water and crate with open floor. The search text has to match that row
    /// exactly, or Replace changes nothing and the way stays shut.
    /// </summary>
    private static readonly string OpenYard = Narrows.Replace("~~~C~~~~", "........");

    [Fact]
    public void Each_bot_joins_once_after_its_own_delay()
    {
        // The bot listed first has the longer delay, so the order of joining can come only from
        // the delays.
        var config = new RuntimeConfig { Seed = 7, GameStage = 1, bots = [Setup(HeroId.Wizard, delay: 2), Setup(HeroId.Shaman, delay: 1)] };
        using var match = new HeadlessMatch(config, "start-landing");
        var joined = match.Hear<EventHeroSpawned>(spawn =>
            $"{match.Frame.Get<Hero>(spawn.objectRef).GetHeroId(match.Frame)} {(int)match.Frame.Global.simulationTime}");
        // Five seconds, well past both delays, so a bot that joined twice would show up in the
        // list.
        match.Wait(150);
        Assert.Equal(["Shaman 1", "Wizard 2"], joined);
    }

    [Fact]
    public void A_bot_without_a_starting_place_is_given_up_with_one_error()
    {
        using var log = new LogLines(LogLevel.Error);
        // Three heroes take up the starting places; the other tests keep one free for the bot with
        // missing: 1.
        using var match = new RoomMatch(RoomMatch.SmallRoom, heroes: 3);
        Assert.Equal(EntityHandle.None, match.Do(frame => BotFactory.CreateBot(frame, Setup(HeroId.Hunter))));
        Assert.Contains("No spawning point", Assert.Single(log.Errors));
    }

    [Theory]
    [InlineData(HeroId.Hunter)]
    [InlineData(HeroId.Warrior)]
    [InlineData(HeroId.Wizard)]
    [InlineData(HeroId.Shaman)]
    public void A_bot_follows_the_player_into_the_room_wins_it_and_waits(HeroId hero)
    {
        using var log = new LogLines(LogLevel.Error);
        using var match = new RoomMatch(RoomMatch.SmallRoom, missing: 1);
        var bot = AddBot(match, hero);
        // Must stay empty: the bot has to walk into the room by itself and not be moved there by a
        // forced teleport.
        var teleports = match.Hear<EventHeroForcedTeleport>(_ => "");
        var won = match.Hear<EventLockedAreaFinished>(_ => "");
        match.GoIn(match.Heroes[0]);
        match.Wait(30 * 25);
        Assert.Single(won);
        Assert.Empty(teleports);
        // The bot may wait from about one unit behind the player to ten ahead of him.
        Assert.InRange((int)(PlaceOf(match, bot).Z - PlaceOf(match, match.Heroes[0]).Z), -1, 10);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void A_hero_that_is_handed_over_breaks_the_crate_in_its_way_and_feels_the_water()
    {
        using var match = new RoomMatch(Narrows, heroes: 2);
        var bot = match.Heroes[1];
        Assert.True(match.Do(frame => BotFactory.TrySetHeroOverBotControl(frame, bot)));
        match.Put(match.Heroes[0], -6, 4);
        match.Put(bot, 3, 5);
        match.Wait(20);
        // The bot stands just short of the water, so its first wall hit has to be near.
        Assert.True(match.Frame.Get<WallSensorComponent>(bot).hits[0] < Fixed.Half);

        match.Put(match.Heroes[0], 4, 13);
        match.Wait(30 * 8);
        // The crate closes the only way, so a bot beyond row 11 must have broken it.
        Assert.True(PlaceOf(match, bot).Z > match.At(0, 11).Z);
        // Measured only after the bot has walked and fought for a while, so that one-time
        // allocations are over. The next 60 ticks may add no garbage at all.
        var warm = match.GarbageSoFar;
        match.Wait(60);
        Assert.Equal(warm, match.GarbageSoFar);
    }

    /// <summary>Without a path the obstacle sensor keeps its last answer.</summary>
    [Fact]
    public void A_bot_that_stops_before_a_crate_does_not_strike_at_its_place_for_ever()
    {
        using var match = new RoomMatch(Narrows, missing: 1);
        var bot = AddBot(match, HeroId.Hunter);
        match.Put(match.Heroes[0], 4, 13);
        match.Put(bot, -1, 3);
        // Waits for the moment when the bot aims at the crate, for 300 ticks at most. The
        // assertion after the loop makes sure that the sensor really holds the crate as its last
        // answer.
        for (var tick = 0; tick < 300 && !match.Frame.Get<Bot>(bot).botInput.attackDragged; tick++)
            match.Wait(1);
        Assert.Equal(ObstacleType.Destructible, match.Frame.Get<ObstacleSensorComponent>(bot).obstacleInFrontOfCharacter);

        // Calls the bot back from the crate. It gets 60 ticks to turn round before shots are
        // counted, so one already under way does not matter.
        match.Put(match.Heroes[0], -6, 2);
        match.Wait(60);
        var shots = match.Hear<EventWeaponCast>(_ => "");
        match.Wait(150);
        Assert.Empty(shots);
    }

    /// <summary>The next enemy of the room takes its time, and one stands before the shut entrance.</summary>
    [Fact]
    public void Nothing_beyond_a_shut_gate_draws_a_bot_to_it()
    {
        var room = RoomMatch.WithYard("""
            ##...x....##
            ##..P..P..##
            ##.....P..##
            """, "x  Skeleton\nw  timed 20-20: Skeleton 1-1");
        // Adapts the drawn room by replacing pieces of its text: one enemy comes late, by a timer,
        // and the room gets a time of its own. If the drawing changes, these pieces must still
        // occur in it, as Replace leaves the text alone when it finds nothing.
        using var match = new RoomMatch(room.Replace("...s....", "......w.").Replace("room 0", "room 0  timed 1"), missing: 1);
        var bot = AddBot(match, HeroId.Hunter);
        // Both go in, and the skeleton in the yard stays outside as the enemy that might draw the
        // bot back.
        match.GoIn(bot);
        match.GoIn(match.Heroes[0]);
        match.Put(match.Heroes[0], 4, 17);
        match.Wait(150);
        // Five seconds later the bot must still be on the room's side of row 11.
        Assert.True(PlaceOf(match, bot).Z > match.At(0, 11).Z);
    }

    [Fact]
    public void A_bot_comes_to_lift_the_player_up()
    {
        using var match = new RoomMatch(OpenYard, missing: 1);
        var bot = AddBot(match, HeroId.Hunter);
        match.Put(match.Heroes[0], -6, 3);
        match.Put(bot, 6, 11);
        Kill(match, match.Heroes[0]);

        // Alone, the player would lie for 9 seconds.
        match.Wait(30 * 6);
        Assert.False(match.Frame.Has<DeadObject>(match.Heroes[0]));
    }

    [Fact]
    public void Beside_two_players_a_bot_also_lifts_the_one_who_lags_behind()
    {
        using var match = new RoomMatch(OpenYard, heroes: 2, missing: 1);
        var bot = AddBot(match, HeroId.Hunter);
        match.Put(match.Heroes[0], -6, 3);
        // The second player stands close to the bot and far ahead of the fallen one, so that
        // staying with him and helping pull in opposite directions.
        match.Put(match.Heroes[1], 6, 13);
        match.Put(bot, 6, 11);
        Kill(match, match.Heroes[0]);
        match.Wait(30 * 6);
        Assert.False(match.Frame.Has<DeadObject>(match.Heroes[0]));
    }

    /// <summary>The player has woken an enemy on the road and stays where he is, farther back than the bot would fight by itself.</summary>
    [Theory]
    [InlineData(HeroId.Hunter, false)]
    [InlineData(HeroId.Warrior, false)]
    [InlineData(HeroId.Hunter, true)]
    public void A_bot_comes_back_for_the_enemy_that_beats_the_player(HeroId hero, bool isFriendAhead)
    {
        using var match = new RoomMatch(OpenYard, heroes: isFriendAhead ? 2 : 1, missing: 1);
        var bot = AddBot(match, hero);
        // The friend ahead gives the bot someone else to stay with, and it must turn back all the
        // same.
        if (isFriendAhead)
            match.Put(match.Heroes[1], 4, 12);
        match.Put(match.Heroes[0], -6, 3);
        match.Put(bot, 6, 11);
        // The skeleton starts two columns and one row from the player and is aggressive from the
        // start, so it needs no trigger to attack.
        var enemy = match.Do(frame => NpcFactory.CreateNpc(
            frame, NpcId.Skeleton, false, match.At(-4, 4), FixedQuat.Identity, new() { isAggressive = true, aggroTriggerId = -1 },
            forcedLevel: 1));
        match.Wait(30 * 8);
        // A beaten enemy may already have been removed from the frame, so it counts as beaten when
        // it is gone or dead. Exists is asked first, before the entity's components.
        Assert.False(match.Frame.Exists(enemy) && match.Frame.HasNot<DeadObject>(enemy));
    }

    /// <summary>The heroes' own shots carry danger markers too.</summary>
    [Fact]
    public void A_danger_that_cannot_hurt_heroes_does_not_bend_a_bots_way()
    {
        // Two runs with the same setup end at exactly the same place, so the places can be
        // compared for equality. The second assertion proves that a danger in this spot does bend
        // the way when it can hurt heroes; without it the first would say little.
        Assert.Equal(Walk(dangerTo: null), Walk("NPC"));
        Assert.NotEqual(Walk(dangerTo: null), Walk("Hero"));

        static FixedVec3 Walk(string? dangerTo)
        {
            using var match = new RoomMatch(OpenYard, missing: 1);
            var bot = AddBot(match, HeroId.Hunter);
            match.Put(match.Heroes[0], -6, 13);
            match.Put(bot, 0, 3);
            // Created even when there is no danger, so that the runs differ in the marker alone.
            var danger = match.Do(frame => frame.Create());
            match.Do(frame => frame.Set(danger, new SimTransform { Position = match.At(0, 6) }));
            match.Do(frame =>
            {
                if (dangerTo != null)
                    DangerMarker.AddStaticDanger(frame, danger, 10, 1, GameLayers.Table.MaskOf(dangerTo), FixedVec3.Zero);
            });
            match.Wait(30);
            return PlaceOf(match, bot);
        }
    }

    [Fact]
    public void A_dodge_spends_one_dash()
    {
        using var match = new RoomMatch(OpenYard, missing: 1);
        var bot = AddBot(match, HeroId.Hunter);
        match.Put(bot, 0, 9);
        var dashes = match.Hear<EventDashCast>(_ => "");
        var danger = match.Do(frame => frame.Create());
        match.Do(frame => DangerMarker.AddStaticDanger(frame, danger, 10, 1, LayerUtils.GetCharacterMask(frame), FixedVec3.Zero));

        // The danger sticks to the bot until its luck lets it dodge.
        for (var tick = 0; tick < 300 && dashes.Count == 0; tick++)
            match.Do(frame => frame.Set(danger, frame.Get<SimTransform>(bot)));
        // Removed before the wait, so that a second dash could not be an answer to the same
        // danger.
        match.Do(frame => frame.Destroy(danger));
        match.Wait(45);
        Assert.Single(dashes);
        // The dodge must not leave a released attack in the bot's input either.
        Assert.False(match.Frame.Get<Bot>(bot).botInput.IsAttackReleased);
    }

    [Fact]
    public void A_fallen_bot_lets_go_of_its_buttons_and_sooner_or_later_calls_for_help()
    {
        using var match = new RoomMatch(Narrows, missing: 1);
        var bot = AddBot(match, HeroId.Hunter);
        // Notes whether the sender is dead at the moment of the call, as it is revived later.
        var emojis = match.Hear<EventEmojiSelected>(emoji => $"{emoji.emojiId} {match.Frame.Has<DeadObject>(emoji.objectRef)}");
        // Calling for help is left to chance, so the bot falls five times.
        for (var fall = 0; fall < 5; fall++)
        {
            // Pressed just before the fall, so that there is a button to let go of.
            match.Do(frame => frame.Get<Bot>(bot).botInput.attackPressed = true);
            Kill(match, bot);
            Assert.False(match.Frame.Get<Bot>(bot).botInput.attackPressed);
            match.Wait(70);
            // Back on its feet, so that the next round starts with a living bot.
            match.Do(frame => frame.Signals.ForceRespawnHero(bot));
        }
        // At least one call must have come in the five falls, and each must be for help and from a
        // dead bot. How many there were does not matter.
        Assert.Equal(["Help True"], emojis.Distinct());
    }

    /// <summary>A chasing bot searches its path anew in every tick, also halfway along a link between two modules.</summary>
    [Fact]
    public void A_new_search_between_two_modules_never_leads_back()
    {
        using var match = new HeadlessMatch("start-landing", "std-ember-pit", "bridge-arches");
        // Only links that lead toward greater Z, so that ahead means a greater Z for each walker.
        var links = match.Frame.GetNavMesh()!.Links.Where(link => link.End.Z > link.Start.Z);
        // Steps 10 to 35 of 40, which is from a quarter to seven eighths of the way along each
        // link.
        foreach (var (link, share) in links.SelectMany(link => Enumerable.Range(10, 26).Select(step => (link, Fixed.Ratio(step, 40)))))
        {
            // Set 0.02 to the side, so the walker is not exactly on the link's line.
            var place = link.Start + (link.End - link.Start) * share + new FixedVec3(Fixed.Ratio(1, 50), 0, 0);
            var walker = match.Do(frame =>
            {
                var entity = frame.Create();
                frame.Set(entity, new SimTransform { Position = place });
                frame.Set(entity, new NavPathfinder());
                // The target lies 12 units beyond the link's end, so the right way leads over the
                // rest of the link.
                frame.Get<NavPathfinder>(entity).SetTarget(link.End + FixedVec3.Forward * 12);
                return entity;
            });
            // One tick is enough for the search whose result is read below.
            match.Wait(1);
            ref var path = ref match.Frame.Get<NavPathfinder>(walker);
            // The waypoint that the walker heads for next must lie ahead of it. One at the link's
            // start would send it back, and with a new search in every tick it would never get
            // across.
            Assert.True(path.Waypoints[path.WaypointIndex].Z > place.Z, $"turns back at {share} of {link}");
        }
    }

    /// <summary>
    /// Takes immunity off first, since a hero may still have it from the start or from a revival.
    /// The damage comes from no entity and is far more than a hero can bear. The hero is dead on
    /// return, as the fallen bot's test relies on.
    /// </summary>
    internal static void Kill(RoomMatch match, EntityHandle hero) => match.Do(frame =>
    {
        frame.Get<AllModifiersComponent>(hero).DeactivateModifierManually(frame, ModifierType.Immune);
        new Attack(EntityHandle.None, 100_000, DamageType.Inevitable).AddSingleTarget(hero).Perform(frame);
    });

    /// <summary>
    /// The dash is set for each hero, as the dodge test needs one to spend.
    /// </summary>
    private static HeroSetup Setup(HeroId hero, int delay = 0) =>
        new() { heroId = hero, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")), joinDelay = delay };

    /// <summary>
    /// Needs a free starting place, or the result is EntityHandle.None.
    /// </summary>
    private static EntityHandle AddBot(RoomMatch match, HeroId hero) => match.Do(frame => BotFactory.CreateBot(frame, Setup(hero)));

    private static FixedVec3 PlaceOf(RoomMatch match, EntityHandle hero) => match.Frame.Get<SimTransform>(hero).Position;
}
