/*
 * Checks that the window of loaded modules moves along a chain without disturbing what stays
 * loaded. Cross puts the first hero on a module, asks for a refresh and waits until the delayed
 * reload is done; Win does the same through the signal of a finished room. With the hero in module
 * m the window then runs from m - 1 up to, but not including, m + 3, cut off at the ends of the
 * chain. Offsets change with each window, so tests place things by module and compare positions
 * relative to one.
 */
using Cairnfall.Shelf;

namespace Cairnfall.Sim.Tests.Modes;

public class ReloadTest
{
    /// <summary>The delay of 0.4 seconds and the tick after it.</summary>
    private const int ReloadTicks = 13;

    /// <summary>
    /// Both are places within a module; Put adds the offset that the module has at that moment.
    /// </summary>
    private static readonly FixedVec3 OnBridge = new(0, 0, 7), Lane = new(9, 0, 15);

    [Fact]
    public void In_the_middle_of_a_fight_nothing_jumps_and_the_fight_goes_on()
    {
        string[] chain = ["start-landing", "std-thorn-steps", "bridge-planks", "std-saw-lane", "bridge-roots", "std-old-quarry"];
        using var log = new LogLines(LogLevel.Error);
        using var match = new HeadlessMatch(chain);
        // A twin with the same seed and the same steps, but without the second reload. It shows
        // where everything would be if nothing had happened.
        using var still = new HeadlessMatch(chain);
        var fighter = BeginFight(match);
        BeginFight(still);
        match.Do(frame => Refresh(frame, 4));
        // The twin's hero goes to the same bridge, so that the reload is the only difference
        // between the matches.
        still.Do(frame => Put(frame, frame.Living<Hero>()[0], 4, OnBridge));

        match.Wait(ReloadTicks - 1);
        still.Wait(ReloadTicks - 1);
        // One tick early the old window must still be there, which pins the delay to the tick.
        Assert.Equal(1, match.Frame.Global.DynamicMapData.from);
        match.Wait(1);
        still.Wait(1);
        Assert.Equal(3, match.Frame.Global.DynamicMapData.from);
        // Compares entity handles as well as places: whatever stands in modules 3 and 4 must be
        // the same entities, not copies of them.
        Assert.Equal(Places<SimTransform>(still.Frame), Places<SimTransform>(match.Frame));

        // The enemies search their paths anew, so they part from their twins; the saws and the bolt in the air must not.
        match.Wait(2);
        still.Wait(2);
        // Single makes sure that there is a bolt at all; two empty lists would be equal too.
        Assert.Equal(Assert.Single(Places<ProjectileComponent>(still.Frame)), Assert.Single(Places<ProjectileComponent>(match.Frame)));
        var swings = match.Hear<EventNpcPerformedAttack>(_ => "");
        for (var tick = 0; tick < 150; tick++)
        {
            match.Wait(1);
            still.Wait(1);
            Assert.Equal(Places<Saw>(still.Frame), Places<Saw>(match.Frame));
        }
        // Enemies that stood frozen after the reload would pass the checks on the saws, so at
        // least one attack must follow it.
        Assert.NotEmpty(swings);
        // The fighter was not cached or moved for the reload. Had it left him at his old
        // coordinates, he would be far from the lane in the shifted module.
        Assert.True(FixedVec3.Distance(match.Frame.Get<SimTransform>(fighter).Position, HeadlessMatch.At(match.Frame, 3, Lane)) < 5);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void What_lies_behind_goes_without_drops_what_stays_is_untouched_and_what_comes_is_ready()
    {
        using var match = new HeadlessMatch(
            "start-landing", "std-saw-lane", "bridge-planks", "std-saw-lane", "bridge-planks", "cap-lone-cairn");
        match.Do(RoomMatch.CreateHero);
        // Loads modules 1 to 4. The second crossing makes it 3 to 5, so 1 and 2 go, 3 and 4 stay
        // and 5 comes.
        Cross(match, 2);
        var broken = match.Do(frame => Break(frame, module: 3));
        var before = Things(match.Frame, 3);
        // Counted after the crate broke, so that its own drops are not taken for those of unloaded
        // enemies.
        var coins = match.Frame.Living<Collectible>().Count;
        Cross(match, 4);

        var frame = match.Frame;
        var window = frame.Global.DynamicMapData;
        Assert.Equal((3, 6), (window.from, window.to));
        Assert.Equal(before, Things(frame, 3));
        // Together with the line above: the broken crate was gone before the reload and has not
        // been built again by it.
        Assert.DoesNotContain(broken, before);
        Assert.Equal(Things(frame, 5), Handles(frame, window.createdMapEntities));
        // Compared as sets, since the order in which things were moved does not matter.
        Assert.Equal([.. Things(frame, 3), .. Things(frame, 4)], Handles(frame, window.movedMapEntities).ToHashSet());
        Assert.All(Handles(frame, window.destroyedMapEntities), gone => Assert.False(frame.Exists(gone)));
        // An enemy's module is its spawnPointIndex divided by 100, rounded down: 512 would belong
        // to module 5.
        Assert.Equal((13, 6, 9), (EnemiesOf(frame, 3), EnemiesOf(frame, 4), EnemiesOf(frame, 5)));
        // The sum leaves no room for enemies from modules 1 and 2, and the equal number of
        // collectibles shows that they went without drops.
        Assert.Equal((13 + 6 + 9, coins), (frame.Living<Npc>().Count, frame.Living<Collectible>().Count));
        // Ten times the module index, so the capture point has been tied to the area of module 5.
        Assert.Equal(50, frame.Get<CapturePoint>(frame.Living<CapturePoint>()[0]).LockedAreaId);
        frame.JexResolveDictionary(frame.Global.lockedAreas).TryGet(50, out var room);
        Assert.Equal(2, frame.JexResolveList(room.gates).Count);
    }

    [Fact]
    public void When_the_end_of_the_window_moves_back_its_modules_come_anew_later_and_only_once()
    {
        using var match = new HeadlessMatch("start-landing", "bridge-planks", "bridge-roots", "bridge-planks", "std-saw-lane");
        match.Do(RoomMatch.CreateHero);
        // From bridge 2 the window is 1 to 4, which includes the last module; from module 1 it is
        // 0 to 3, which does not.
        Cross(match, 2);
        var (enemies, things) = (EnemiesOf(match.Frame, 4), Things(match.Frame, 4).Count);
        Cross(match, 1);
        Assert.Equal(4, match.Frame.Global.DynamicMapData.to);
        Assert.Equal(0, EnemiesOf(match.Frame, 4));
        Assert.Empty(Things(match.Frame, 4));
        Cross(match, 2);
        // Equal counts rule out both a module that stays empty and one whose things are there
        // twice.
        Assert.Equal((enemies, things), (EnemiesOf(match.Frame, 4), Things(match.Frame, 4).Count));
    }

    [Theory]
    [InlineData("boss-troll-hall", 1)]
    [InlineData("boss-frog-pond", 2)]
    public void A_sleeping_boss_leaves_with_his_module(string module, int bosses)
    {
        using var match = new HeadlessMatch("start-landing", "bridge-planks", "bridge-roots", "bridge-planks", module);
        match.Do(RoomMatch.CreateHero);
        Cross(match, 2);
        Cross(match, 1);
        // The boss module is number 4, just outside the window that belongs to module 1.
        Assert.Empty(match.Frame.Living<BossComponent>());
        Cross(match, 2);
        Assert.Equal(bosses, match.Frame.Living<BossComponent>().Count);
    }

    [Fact]
    public void A_boss_unloaded_with_its_module_keeps_the_orb_for_the_real_fight()
    {
        using var match = new HeadlessMatch("start-landing", "bridge-planks", "bridge-roots", "bridge-planks", "boss-troll-hall");
        // One orb is allowed and the chance is 100, so a boss whose unloading passed for a death
        // would leave a collectible behind.
        var plan = new DropEquipmentOrbSingleton { typeToDrop = EquipmentDropSourceType.Boss, maxEquipmentDrops = 1, dropChance = 100 };
        match.Do(RoomMatch.CreateHero);
        match.Do(frame => frame.SetSingleton(plan));
        Cross(match, 2);
        Cross(match, 1);
        Assert.Empty(match.Frame.Living<BossComponent>());
        Assert.Empty(match.Frame.Living<Collectible>());
    }

    /// <summary>The ford's two mages load when the room before is won, and unload when the hero returns to the altar behind.</summary>
    [Fact]
    public void Prey_that_will_come_again_with_its_module_does_not_count_for_a_bounty()
    {
        var config = new RuntimeConfig { Seed = 7, GameStage = 1, CurrentGameMode = GameModeId.KillXEnemiesMode };
        using var match = new HeadlessMatch(
            config, "start-landing", "std-saw-lane", "bridge-planks", "std-saw-lane", "bridge-roots", "std-stepping-ford");
        match.Do(RoomMatch.CreateHero);
        // Overrides the goal that the mode has chosen, so that the ford's mages are prey whatever
        // the seed gave.
        match.Do(frame => frame.GetSingleton<KillXEnemiesGameModeSingleton>().npcId = NpcId.SkeletonMage);
        Cross(match, 2);
        // Winning room 3 moves the window to modules 2 to 5 and brings the ford, module 5.
        Win(match, 3);
        // Without mages that really came, the zeros below would prove nothing.
        Assert.NotEqual(0, EnemiesOf(match.Frame, 5));
        Cross(match, 2);
        Assert.Equal(0, EnemiesOf(match.Frame, 5));
        Assert.Equal(0, match.Frame.GetSingleton<KillXEnemiesGameModeSingleton>().counter);
    }

    /// <summary>
    /// The map reloads at each won room and each bridge. Two bridges earn another equipment orb: their windows begin with modules 5 and 15.
    /// </summary>
    [Fact]
    public void An_endless_run_of_twenty_modules_reloads_as_it_goes_and_keeps_nothing()
    {
        // Nine pairs become modules 1 to 18: fights have odd numbers, bridges even ones. The boss
        // hall is module 19.
        var fights = Enumerable.Repeat<string[]>(["std-saw-lane", "bridge-arches"], 9).SelectMany(pair => pair);
        var config = new RuntimeConfig { Seed = 7, GameStage = 2, CurrentGameMode = GameModeId.InfiniteRoguelikeMode };
        using var log = new LogLines(LogLevel.Error);
        using var match = new HeadlessMatch(config, ["start-landing", .. fights, "boss-troll-hall"]);
        var windows = match.Hear<EventDynamicMapReloaded>(reload => $"{reload.dynamicMap.from}-{reload.dynamicMap.to}");
        match.Do(RoomMatch.CreateHero);

        // No elements: a pooled enemy keeps one table for each kind of modifier that it ever had, which would blur the count.
        match.Do(frame => frame.JexResolveDictionary(frame.GetSingleton<ElementalNpcSingleton>().moduleModifiersData).Clear());
        // One entry for each bridge, where entry i belongs to bridge 2i + 2. Entries 5 to 7 are
        // bridges 12, 14 and 16; their windows hold neither the start nor the boss hall, so they
        // must be equal. A rising number would mean that reloads leave something behind.
        var held = new List<(int Collections, int Entities)>();
        for (var bridge = 2; bridge < 20; bridge += 2)
        {
            Win(match, bridge - 1);
            Cross(match, bridge);
            // A second request from the same bridge. The window does not change, and the list
            // below has no event for it.
            match.Do(frame => Refresh(frame, bridge));
            match.Wait(90);
            // Collectibles are taken off, so that drops lying about do not pass for entities kept
            // by a reload.
            held.Add((match.Frame.HeapUse.Collections, match.Frame.Living<SimTransform>().Count - match.Frame.Living<Collectible>().Count));
        }

        // Nine rounds with two reloads each give 18 windows. The hero in module 1 has 0-4, on
        // bridge 2 he has 1-5, and on bridge 18 the end of 21 is cut to 20.
        Assert.Equal(
            "0-4 1-5 2-6 3-7 4-8 5-9 6-10 7-11 8-12 9-13 10-14 11-15 12-16 13-17 14-18 15-19 16-20 17-20", string.Join(' ', windows));
        // The first bridges fill the pools: each enemy holds a few collections from its first life on.
        Assert.Single(held[5..8].Distinct());
        Assert.Equal(3, match.Frame.GetSingleton<DropEquipmentOrbSingleton>().maxEquipmentDrops);
        Assert.Empty(log.Errors);
    }

    /// <summary>The hero touches the altar, its gate opens at once, and he dashes twice and runs on.</summary>
    [Fact]
    public void The_quickest_hero_finds_the_next_module_loaded()
    {
        using var match = new HeadlessMatch("start-landing", "std-saw-lane", "bridge-planks", "std-saw-lane");
        var input = default(InputData);
        // The lambda reads the variable at each poll, so assigning input in the loop below steers
        // the next tick.
        match.Game.Callbacks.Subscribe<PollInput>(this, poll => poll.SetInput(new Input { byteData = InputSerializer.Serialize(input) }));
        match.Game.SendPlayerData(new PlayerSlot(0), new RuntimePlayer
        {
            heroSetup = new() { heroId = HeroId.Hunter, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")) },
        });
        match.Wait(2);
        var hero = match.Frame.Living<Hero>()[0];
        match.Do(frame =>
        {
            // Perk offers and gates are removed, so that nothing but the loading itself can hold
            // him up.
            frame.Living<PerkRandomizer>().ForEach(frame.Destroy);
            frame.Living<Gate>().ForEach(frame.Destroy);
            Refresh(frame, 2);
            // Must follow Refresh, which puts the hero at the usual place on the bridge; this
            // moves him on to 13.5.
            Put(frame, hero, 2, new FixedVec3(0, 0, Fixed.Ratio(27, 2)));
        });
        // 30 ticks are one second, while the reload is done after 13. The clicks in ticks 0 and 9
        // are the two dashes.
        for (var tick = 0; tick < 30; tick++)
        {
            input = new() { movementPressed = true, skillType = SkillType.Dash, attackClicked = tick is 0 or 9 };
            match.Wait(1);
        }
        Assert.True(match.Frame.TryGetGlobalMapModuleIndex(hero, out var module));
        Assert.Equal(3, module);
    }

    /// <summary>The first hero will move the window; the second stands among module 3's spearmen, and a mage just shot at him.</summary>
    private static EntityHandle BeginFight(HeadlessMatch match)
    {
        match.Do(RoomMatch.CreateHero);
        var fighter = match.Do(RoomMatch.CreateHero);
        // Has to come first: the opening window ends before module 3, which therefore has no
        // offset to place the fighter by.
        Cross(match, 2);
        match.Do(frame => Put(frame, fighter, 3, Lane));
        match.Do(frame => AggroTriggerSystem.EnableAggression(frame, 30));
        // The mage stands 7 units beside the fighter and is aggressive from the start, so it needs
        // no trigger to shoot.
        match.Do(frame => NpcFactory.CreateNpc(
            frame, NpcId.SkeletonMage, false, HeadlessMatch.At(frame, 3, Lane + new FixedVec3(-7, 0, 0)), FixedQuat.Identity,
            new() { isAggressive = true, aggroTriggerId = -1 }));
        // Stops as soon as a bolt is in the air. The limit keeps a mage that never shoots from
        // hanging the test, which then fails where it expects the bolt.
        while (match.Frame.Living<ProjectileComponent>().Count == 0 && match.Frame.Number < 300)
            match.Wait(1);
        return fighter;
    }

    /// <summary>Puts the first hero on a bridge and reloads the map, as the altar there does.</summary>
    private static void Cross(HeadlessMatch match, int bridge)
    {
        match.Do(frame => Refresh(frame, bridge));
        match.Wait(ReloadTicks);
    }

    private static void Win(HeadlessMatch match, int room)
    {
        match.Do(frame => Stand(frame, room));
        // Sends the signal of a finished room directly, so the enemies need not be killed; the
        // reload follows after the same delay.
        match.Do(frame => frame.Signals.CurrentLockedAreaFinished());
        match.Wait(ReloadTicks);
    }

    private static void Refresh(Frame frame, int bridge)
    {
        Stand(frame, bridge);
        frame.Signals.RefreshDynamicMap();
    }

    /// <summary>
    /// Updates the cached position too, because Refresh signals in the same call, before another
    /// tick could bring the cache up to date.
    /// </summary>
    private static void Stand(Frame frame, int module) =>
        frame.Global.heroPositionsCache[0] = Put(frame, frame.Living<Hero>()[0], module, OnBridge);

    /// <summary>
    /// The value of the assignment is the place on the merged map, which Stand passes on to the
    /// cache.
    /// </summary>
    private static FixedVec3 Put(Frame frame, EntityHandle who, int module, FixedVec3 place) =>
        frame.Get<SimTransform>(who).Position = HeadlessMatch.At(frame, module, place);

    /// <summary>Living enemies that came with the module, wherever they are now.</summary>
    private static int EnemiesOf(Frame frame, int module) =>
        frame.Living<Npc>().Count(npc => frame.Get<Npc>(npc).spawnPointIndex / 100 == module);

    private static EntityHandle Break(Frame frame, int module)
    {
        var crate = Things(frame, module).First(frame.Has<DestructibleObject>);
        DestructibleObject.Destruct(frame, crate);
        return crate;
    }

    /// <summary>Where the living holders of a component stand in module 3 and 4, in coordinates of module 3.</summary>
    private static List<(EntityHandle, FixedVec3)> Places<T>(Frame frame) where T : unmanaged, IComponent
    {
        // Subtracting the offset of module 3 makes frames with different windows comparable. Both
        // modules must be loaded in the given frame.
        var origin = HeadlessMatch.At(frame, 3, default);
        var end = frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, 4).exitPosition.Z;
        var places = new List<(EntityHandle, FixedVec3)>();
        foreach (var holder in frame.FilterAlive<T>())
        {
            if (frame.TryGet<SimTransform>(holder.Entity, out var at) && at.Value.Position.Z > origin.Z && at.Value.Position.Z < end)
                places.Add((holder.Entity, at.Value.Position - origin));
        }
        return places;
    }

    private static List<EntityHandle> Things(Frame frame, int module)
    {
        var things = new List<(int Place, EntityHandle Entity)>();
        foreach (var thing in frame.Each<MapEntity>())
        {
            if (thing.Value.moduleIndex == module)
                things.Add((thing.Value.place, thing.Entity));
        }
        // Sorted by place in the plan, so that lists taken before and after a reload compare
        // without regard to the order in which the frame yields entities.
        return [.. things.OrderBy(thing => thing.Place).Select(thing => thing.Entity)];
    }

    private static List<EntityHandle> Handles(Frame frame, FrameHashSetPtr<EntityHandle> set)
    {
        var handles = new List<EntityHandle>();
        foreach (var handle in frame.JexResolveHashSet(set))
            handles.Add(handle);
        return handles;
    }
}
