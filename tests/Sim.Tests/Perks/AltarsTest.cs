/*
 * Checks how altars offer perks: who gets an offer, what is in it, when the exit opens and how the
 * map's window of modules moves meanwhile. Most tests build a small map with Begin, set heroes
 * down in an altar with Enter, answer with Pick, and read the result through OfferOf, CanWalk and
 * IsExitOpen or from the events they hear. An offer stops its hero from walking until a pick, so
 * Enter comes before Pick. Enter itself takes four ticks, which count towards the waits that
 * follow it.
 */
using Cairnfall.Sim.Tests.Modes;
using static Cairnfall.Sim.HeroPerkId;

namespace Cairnfall.Sim.Tests.Perks;

public class AltarsTest
{
    /// <summary>
    /// These are places in the list of modules given to the match, counted from 0, and not kinds of
    /// module.
    /// </summary>
    private const int Start = 0, Bridge = 1;

    /// <summary>
    /// Follows one altar through its whole course: one hero waits alone, both get offers, one
    /// picks, and the other is timed out.
    /// </summary>
    [Fact]
    public void An_altar_waits_for_both_heroes_and_its_exit_for_both_picks()
    {
        using var match = Begin(2, Pool(MoreDamage, MoreHp, Evasion, LifeSteal));
        var (first, second) = (Heroes(match)[0], Heroes(match)[1]);
        var hints = match.Hear<EventNotAllHeroesInPerkRoom>(hint => $"{hint.objectRef}");
        var offers = match.Hear<EventPerkRandomizerTriggered>(offer => $"{offer.GetParameters(match.Frame).Distinct().Count()}");
        Enter(match, first, Bridge);
        // The hint must not come in these first ticks, and then just once in the next 400, naming
        // the hero who waits.
        match.Wait(295);
        Assert.Empty(hints);
        match.Wait(400);
        Assert.Equal([$"{first}"], hints);
        Assert.Empty(offers);

        Enter(match, second, Bridge);
        // One entry for each hero, holding the number of different perks: three out of a pool of
        // four, with none repeated.
        Assert.Equal(["3", "3"], offers);
        Assert.All(Heroes(match), hero => Assert.False(CanWalk(match, hero)));
        Pick(match, first);
        Assert.False(IsExitOpen(match));

        // The second player lets the time run out.
        var automatic = match.Hear<EventPerkAutoPick>(pick => $"{pick.objectRef}");
        match.Wait(300);
        Assert.Equal([$"{second}"], automatic);
        Assert.True(IsExitOpen(match) && CanWalk(match, second));

        // The altar is used up, so coming back to it must leave the two earlier offers as the only
        // ones.
        Enter(match, first, Bridge);
        Enter(match, second, Bridge);
        Assert.Equal(2, offers.Count);
    }

    /// <summary>
    /// The other hero reaches the altar before or after that. A bot does not start the offers: the fetched player may just be resting.
    /// </summary>
    [Theory]
    [InlineData(false, true, 2)]
    [InlineData(false, false, 2)]
    [InlineData(true, true, 0)]
    public void A_hero_who_is_fetched_onto_a_bridge_need_not_come_to_its_altar(bool isCompanion, bool isBefore, int offers)
    {
        using var match = Begin(2, Pool(MoreDamage, MoreHp, Evasion));
        var (other, fetched) = (Heroes(match)[0], Heroes(match)[1]);
        var offered = match.Hear<EventPerkRandomizerTriggered>(_ => "");
        if (isCompanion)
            match.Do(frame => frame.Set(other, new Bot { botConfig = frame.GlobalGameConfig.botConfig }));
        if (isBefore)
            Enter(match, other, Bridge);
        // The signal is raised directly, with the bridge's own entrance gate, so the test needs no
        // fight or closing gate to have a hero fetched.
        match.Do(frame => frame.Signals.HeroForcedTeleport(
            fetched, HeadlessMatch.At(frame, Bridge, new(0, 0, 6)), frame.Living<Gate>().First(gate => IsEntrance(frame.Get<Gate>(gate)))));
        match.Wait(1);
        if (!isBefore)
            Enter(match, other, Bridge);
        match.Wait(1);
        // Two offers mean one for each hero, though the fetched one has not touched the altar.
        // With a bot as the other hero there are none yet.
        Assert.Equal(offers, offered.Count);
        // Now the fetched hero comes in person. That starts the offers in the bot's case, and must
        // not repeat them in the other two.
        Enter(match, fetched, Bridge);
        Assert.Equal(2, offered.Count);

        static bool IsEntrance(Gate gate) => gate is { moduleIndex: Bridge, gateFunction: SimGateFunction.Entrance };
    }

    /// <summary>
    /// A late hero gets all three perks of the pool, while the offer of the one who has chosen
    /// stays empty and is not renewed.
    /// </summary>
    [Fact]
    public void Whoever_comes_when_the_others_have_chosen_still_gets_an_offer()
    {
        using var match = Begin(1, Pool(MoreDamage, MoreHp, Evasion));
        var quick = Heroes(match)[0];
        Enter(match, quick, Start);
        Pick(match, quick);
        var late = match.Do(RoomMatch.CreateHero);
        Enter(match, late, Start);
        Assert.Equal((0, 3), (OfferOf(match, quick).Count, OfferOf(match, late).Count));
    }

    /// <summary>The window of modules follows the first hero. If it stayed short, the next bridge would never be loaded.</summary>
    [Fact]
    public void The_map_moves_on_although_the_first_hero_had_walked_back_when_the_offer_came()
    {
        const int SecondBridge = 2;
        using var match = new HeadlessMatch(new RuntimeConfig { Seed = 7, GameStage = 2, heroPerks = Pool(MoreHp) },
            "start-landing", "bridge-planks", "bridge-roots", "bridge-planks", "bridge-roots");
        var (first, second) = (match.Do(RoomMatch.CreateHero), match.Do(RoomMatch.CreateHero));
        Enter(match, first, SecondBridge);
        // The first hero has already been counted at the altar, so the second one's arrival
        // completes the group although the first now stands a module behind.
        match.Do(frame => frame.Get<SimTransform>(first).Position = HeadlessMatch.At(frame, Bridge, new FixedVec3(0, 0, 22)));
        Enter(match, second, SecondBridge);
        match.Wait(30);
        Pick(match, first);
        Pick(match, second);

        Enter(match, first, SecondBridge);
        match.Wait(30);
        // The map has modules 0 to 4, so an upper bound of 5 is exclusive and means that the last
        // bridge is loaded.
        Assert.Equal((1, 5), (match.Frame.Global.DynamicMapData.from, match.Frame.Global.DynamicMapData.to));
    }

    /// <summary>The window of modules follows the first hero, and that of the start ends before the third module.</summary>
    [Fact]
    public void A_hero_who_has_gone_ahead_keeps_his_ground_when_the_first_hero_returns_to_the_start()
    {
        using var match = new HeadlessMatch(new RuntimeConfig { Seed = 7, GameStage = 2, heroPerks = Pool(MoreHp, Evasion) },
            "start-landing", "bridge-planks", "bridge-roots", "bridge-planks");
        var (first, second) = (match.Do(RoomMatch.CreateHero), match.Do(RoomMatch.CreateHero));
        foreach (var module in (int[])[Start, Bridge])
        {
            Enter(match, first, module);
            Enter(match, second, module);
            Pick(match, first);
            Pick(match, second);
            match.Wait(30);
        }
        // The second hero is put just inside the fourth module, beyond the window that belongs to
        // the start.
        match.Do(frame => frame.Get<SimTransform>(second).Position = HeadlessMatch.At(frame, 3, new FixedVec3(0, 0, 1)));
        Enter(match, first, Start);
        match.Wait(60);
        Assert.True(match.Frame.TryGetGlobalMapModuleIndex(second, out var place) && place == 3);
    }

    /// <summary>The third hero joins late. The window of modules leaves the start behind, and returns to it with the first hero.</summary>
    [Theory]
    [InlineData(WorldPerkId.None, "0 1, 0 1 2, 0 1 2, 2")]
    [InlineData(WorldPerkId.NormalWorld, ", 0 1 2, 0 1 2, ")]
    public void An_altar_that_comes_back_with_its_module_offers_only_to_whoever_has_missed_it(WorldPerkId worldPerk, string expected)
    {
        using var match = Begin(2, Pool(MoreDamage, MoreHp, Evasion, LifeSteal), worldPerk);
        var offers = match.Hear<EventPerkRandomizerTriggered>(offer => $"{match.Frame.Get<Hero>(offer.objectRef).heroIndex}");
        var altars = new List<string> { Visit(Start) };
        match.Do(RoomMatch.CreateHero);
        // Module 2 comes first to take the window away from the start, and the way back then loads
        // the start again. The expected text has one part for each visit, in the order Start, 2,
        // Bridge, Start. The last part is "2" because heroes 0 and 1 had their offer on the first
        // visit. With a world perk the start offers nothing, so its two parts are empty.
        foreach (var module in (int[])[2, Bridge, Start])
            altars.Add(Visit(module));
        Assert.Equal(expected, string.Join(", ", altars));

        string Visit(int module)
        {
            // The list is shared by the visits, so it is emptied to leave only the offers of this
            // one.
            offers.Clear();
            Heroes(match).ForEach(hero => Enter(match, hero, module));
            Heroes(match).ForEach(hero => Pick(match, hero));
            match.Wait(30);
            return string.Join(' ', offers);
        }
    }

    [Theory]
    [InlineData(WorldPerkId.None, Start, 1)]
    [InlineData(WorldPerkId.NormalWorld, Start, 0)]
    [InlineData(WorldPerkId.NormalWorld, Bridge, 1)]
    public void Only_the_altar_of_the_start_gives_way_to_a_world_perk(WorldPerkId worldPerk, int firstAltar, int offered)
    {
        using var match = Begin(1, Pool(MoreDamage), worldPerk);
        Enter(match, Heroes(match)[0], firstAltar);
        // Going out and in again must neither add to the offer nor bring one that was withheld.
        Enter(match, Heroes(match)[0], firstAltar);
        Assert.Equal(offered, OfferOf(match, Heroes(match)[0]).Count);
    }

    /// <summary>The hero is a Hunter and has already taken ArrowRicochet.</summary>
    [Theory]
    [InlineData(WorldPerkId.None, "MoreHp DoubleArrowShot")]
    [InlineData(WorldPerkId.FragileLife, "DoubleArrowShot")]
    public void An_offer_leaves_out_what_is_taken_or_for_another_hero_or_blacklisted(WorldPerkId worldPerk, string offer)
    {
        using var match = Begin(1, Pool(ArrowRicochet, ExplosiveArrows, DoubleArrowShot, LaserReflect, MoreHp, (HeroPerkId)999), worldPerk);
        var hero = Heroes(match)[0];
        match.Do(frame =>
        {
            ref var perks = ref frame.Get<HeroPerksComponent>(hero);
            // The perk is put into the hero's choices first, so that the pick is made from an
            // offer, as at an altar.
            frame.Resolve(perks.setOfPerksToChooseFrom).Add(ArrowRicochet);
            perks.PickPerk(frame, ArrowRicochet);
        });
        Enter(match, hero, Bridge);
        // Order sorts by the enum's numbers and not by name, which is why MoreHp stands before
        // DoubleArrowShot.
        Assert.Equal(offer, string.Join(' ', OfferOf(match, hero).Order()));
    }

    /// <summary>
    /// With nothing to choose, the hero is still held and the exit still shut. Pick then passes the
    /// default perk, which counts as declining.
    /// </summary>
    [Fact]
    public void An_empty_offer_has_to_be_declined_and_then_opens_the_exit()
    {
        using var match = Begin(1, Pool());
        var hero = Heroes(match)[0];
        Enter(match, hero, Bridge);
        Assert.False(CanWalk(match, hero) || IsExitOpen(match));
        Assert.Equal(Fixed.Half, match.Frame.Global.reloadMapDelayTimer.timeToCount);
        Pick(match, hero);
        Assert.True(IsExitOpen(match));
    }

    /// <summary>
    /// The test never picks for the bot. It must still be held after 25 ticks, and have taken the
    /// only perk and be free 40 ticks later.
    /// </summary>
    [Fact]
    public void A_bot_picks_after_its_delay_and_walks_on()
    {
        var config = new BotConfig { choosePerkDelay = new() { min = 1, max = 2 } };
        var assets = new AssetDatabase(GameFolder.Assets);
        assets.Add(config, "bots/thoughtful");
        using var match = new HeadlessMatch(new() { Seed = 7, GameStage = 2, heroPerks = Pool(MoreHp) }, assets, "start-landing");
        var bot = match.Do(RoomMatch.CreateHero);
        match.Do(frame => frame.Set(bot, new Bot { botConfig = config, rng = new SimRandom(1) }));
        Enter(match, bot, Start);
        match.Wait(25);
        Assert.False(CanWalk(match, bot));
        match.Wait(40);
        Assert.True(CanWalk(match, bot) && match.Frame.Get<HeroPerksComponent>(bot).IsPerkActive(match.Frame, MoreHp));
    }

    /// <summary>The expected numbers are percentages of the draws.</summary>
    [Theory]
    [InlineData(new[] { 1, 3, 6 }, new[] { 10, 30, 60 })]
    [InlineData(new[] { 0, 0, 5 }, new[] { 0, 0, 100 })]
    [InlineData(new[] { 0, 0, 0 }, new[] { 100, 0, 0 })]
    public void Perks_are_drawn_by_their_weights(int[] weights, int[] expected)
    {
        // The perk's number is its index in the pool, so it also serves as the index of its count.
        // Each of the 10,000 draws adds 0.01, which makes the counts percentages: a weight of 3
        // out of 10 should come near 30, give or take 2. If all weights are zero, the first entry
        // is drawn.
        var rng = new SimRandom(3);
        var pool = weights.Select((weight, index) => new HeroPerksPossibilityStruct((HeroPerkId)index, weight)).ToArray();
        var drawn = new double[pool.Length];
        for (var i = 0; i < 10_000; i++)
            drawn[(int)GenericWeightedRandomizer.Next<HeroPerksPossibilityStruct>(ref rng, pool).PerkId] += 0.01;
        Assert.All(expected.Zip(drawn), share => Assert.Equal(share.First, share.Second, 2.0));
    }

    private static HeroPerksPossibilityStruct[] Pool(params HeroPerkId[] perks) =>
        [.. perks.Select(perk => new HeroPerksPossibilityStruct(perk, 1))];

    /// <summary>
    /// Builds a map of three modules with the given number of heroes; the caller disposes of the
    /// match. The world perk is the sole entry in its list, so its number can double as its weight.
    /// </summary>
    private static HeadlessMatch Begin(int heroes, HeroPerksPossibilityStruct[] pool, WorldPerkId worldPerk = WorldPerkId.None)
    {
        var config = new RuntimeConfig { Seed = 7, GameStage = 2, heroPerks = pool, worldPerks = [new(worldPerk, (int)worldPerk)] };
        var match = new HeadlessMatch(config, "start-landing", "bridge-planks", "bridge-roots");
        for (var i = 0; i < heroes; i++)
            match.Do(RoomMatch.CreateHero);
        return match;
    }

    /// <summary>
    /// Reads the frame anew at each call, so a hero who joined later is included.
    /// </summary>
    private static List<EntityHandle> Heroes(HeadlessMatch match) => match.Frame.Living<Hero>();

    /// <summary>Sets the hero down before the module's altar and then inside it, beside the others.</summary>
    private static void Enter(HeadlessMatch match, EntityHandle hero, int module)
    {
        // Single throws unless the module has exactly one living altar, so the module has to be
        // loaded when a hero is sent there.
        var altar = match.Frame.Living<PerkRandomizer>().Single(each => match.Frame.Get<MapEntity>(each).moduleIndex == module);
        // Starting three units outside makes even a hero who already stands in the altar enter it
        // afresh. Heroes 0, 1 and 2 stand at x offsets -1, 0 and 1, so they do not overlap.
        foreach (var before in (int[])[3, 0])
        {
            match.Do(frame => frame.Get<SimTransform>(hero).Position =
                frame.Get<SimTransform>(altar).Position + new FixedVec3(frame.Get<Hero>(hero).heroIndex - 1, 0, -before));
            match.Wait(2);
        }
    }

    /// <summary>
    /// Takes the first perk on offer. If there is none, FirstOrDefault gives the default value,
    /// which declines an empty offer.
    /// </summary>
    private static void Pick(HeadlessMatch match, EntityHandle hero) => match.Do(frame =>
        frame.Get<HeroPerksComponent>(hero).PickPerk(frame, OfferOf(match, hero).FirstOrDefault()));

    /// <summary>
    /// Wraps the hero's current choices in an event to read them as a listener would. The list is
    /// empty before an offer and after a pick.
    /// </summary>
    private static List<HeroPerkId> OfferOf(HeadlessMatch match, EntityHandle hero) => new EventPerkRandomizerTriggered
    {
        perkChoice = match.Frame.Get<HeroPerksComponent>(hero).setOfPerksToChooseFrom,
    }.GetParameters(match.Frame);

    private static bool CanWalk(HeadlessMatch match, EntityHandle hero) =>
        !match.Frame.Get<AllModifiersComponent>(hero).IsModifierActive(match.Frame, ModifierType.SteeringDisabled);

    /// <summary>
    /// Looks only at the exit of module 1, whichever altar the heroes have used, and throws if that
    /// gate is not there.
    /// </summary>
    private static bool IsExitOpen(HeadlessMatch match) => !match.Frame.Living<Gate>().Select(gate => match.Frame.Get<Gate>(gate))
        .Single(gate => gate is { moduleIndex: Bridge, gateFunction: SimGateFunction.Exit }).locked;
}
