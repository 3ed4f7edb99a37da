/*
 * Tests the allies that fight for a shaman: how long they last, how many she may have, where they
 * appear, how they follow her, and whom they fight. Raise places an ally relative to the hero, and
 * the tests then let ticks pass and read places, health or recorded events. The isSpell flag goes
 * straight to the spawn call and is set for most golems. Friends share the hero's limits and perks
 * in ways the golem does not.
 */
namespace Cairnfall.Sim.Tests;

public class AlliesTest
{
    private const string Friend = "allies/bone-friend", Golem = "allies/golem";

    [Theory]
    [InlineData(Friend, false, 10)]
    [InlineData("allies/risen", false, 6)]
    [InlineData(Golem, true, 9)]
    public void An_ally_drains_away_in_its_time(string kind, bool isSpell, int seconds)
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var deaths = ground.Hear<EventLivingObjectDied>(death => $"{death.objectType}");
        var ally = Raise(ground, kind, 0, 2, isSpell);
        // Ten seconds are 300 ticks: nobody may be dead at 298, and the ally must be by 302.
        ground.Wait(30 * seconds - 2);
        Assert.Empty(deaths);
        ground.Wait(4);
        Assert.Equal(["AllyNPC"], deaths);
        Assert.False(ground.Frame.Has<AllyNPC>(ally));
    }

    [Fact]
    public void Never_ending_life_keeps_the_helpers_but_not_the_golem()
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        // The perk is active before the allies are raised, so the friend has it from its first
        // tick.
        ground.Do(frame => ground.Component<HeroPerksComponent>().ActivatePerk(frame, HeroPerkId.NeverEndingLife, new()));
        var friend = Raise(ground, Friend, 0, 2);
        var golem = Raise(ground, Golem, 2, 0, isSpell: true);
        ground.Wait(30);
        // After a second the friend still has its 140, while the golem has drained to a fraction
        // that needs rounding.
        Assert.Equal((140, 356), (ground.Health(friend), Fixed.Round(ground.Health(golem))));
    }

    /// <summary>The golem is the weakest of all and does not count; neither does the helper of another hero.</summary>
    [Fact]
    public void A_fourth_helper_replaces_the_weakest_of_its_own_hero()
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        EntityHandle[] allies =
        [
            Raise(ground, Friend, -2, 2), Raise(ground, Golem, 0, -3, isSpell: true), Raise(ground, Friend, 0, 2),
            Raise(ground, Friend, 2, 2),
        ];
        // Has to come before the third helper is raised. Otherwise the hero would already own
        // three friends, and the third would push one out too early.
        ground.Do(frame => frame.Get<AllyNPC>(allies[0]).owner = EntityHandle.None);
        var third = Raise(ground, Friend, 3, 0);
        ground.Do(frame =>
        {
            // The two allies with 10 health are the ownerless friend and the golem, and neither
            // may be picked. Of the hero's own, the one with 20 is the weakest.
            foreach (var (ally, health) in allies.Zip([10, 10, 50, 20]))
                frame.Get<LivingObject>(ally).SetCurrentHealth(frame, health);
        });
        var fourth = Raise(ground, Friend, -3, 0);
        // Only allies[3] is missing. The list is compared in order, so survivors are expected in
        // the order they were raised.
        Assert.Equal([allies[0], allies[1], allies[2], third, fourth], ground.All<AllyNPC>());
    }

    [Theory]
    [InlineData(11, false, 0)]
    [InlineData(13, false, 1)]
    [InlineData(6, true, 1)]
    public void An_ally_returns_once_when_it_is_left_behind(int distance, bool passesGate, int returns)
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var said = ground.Hear<EventAllyNpcBeginTeleport>(_ => "");
        var ally = Raise(ground, Friend, 0, distance);
        if (passesGate)
            ground.Do(frame => new AllyNpcSystem().GateTraversedByHero(frame, EntityHandle.None, ground.Hero));
        ground.Wait(12);
        // The ally starts at least 6 units away, so being within 2 after 12 ticks means it was
        // moved and did not walk. The count shows that it returned once and not repeatedly.
        Assert.Equal((returns, returns > 0), (said.Count, ground.PlaceOf(ally).Z < 2));
        // The return must leave the ally on its normal layer.
        Assert.Equal("AllyNPC", GameLayers.Table.NameOf(ground.Frame.Get<SimCollider>(ally).Layer));
    }

    /// <summary>The camera looks from the south: friends before or behind a hero would cover him or seem to grow out of his head.</summary>
    [Fact]
    public void Friends_on_a_heros_very_spot_step_aside()
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var hero = ground.Component<SimTransform>().Position;
        var bot = ground.Do(frame => BotFactory.CreateBot(frame, new()
        {
            heroId = HeroId.Warrior, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")),
        }));
        ground.Do(frame => frame.Get<SimTransform>(bot).Position = hero);
        EntityHandle[] friends =
            [bot, Raise(ground, Friend, 0, 0), Raise(ground, Friend, 0, 0), Raise(ground, Golem, 0, -1, isSpell: true)];
        ground.Wait(30);
        var places = friends.Select(friend => ground.Frame.Get<SimTransform>(friend).Position).ToList();
        // The friends have to give way; the hero herself must not be pushed.
        Assert.Equal(hero, ground.Component<SimTransform>().Position);
        // Only the sideways gap counts, as the camera looks along Z.
        Assert.All(places, place => Assert.True(Fixed.Abs(place.X - hero.X) > 1, $"{place}"));
        // Compares each friend with those before it in the list, so each pair is checked once.
        // Stepping aside must not pile the friends onto each other.
        for (var i = 0; i < places.Count; i++)
            Assert.All(places[..i], place => Assert.True(FixedVec3.Distance(place, places[i]) > 1, $"{friends[i]}"));
    }

    [Fact]
    public void A_golem_that_is_called_onto_its_hero_appears_beside_her()
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var golem = Raise(ground, Golem, 0, 0, isSpell: true);
        // No ticks are waited for, so the golem has to be placed beside her when it is raised, not
        // walk there.
        Assert.True(FixedVec3.Distance(ground.Frame.Get<SimTransform>(golem).Position, ground.Component<SimTransform>().Position) > 1);
    }

    [Fact]
    public void A_golem_fights_a_champion_without_hiding_it()
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var champion = ground.AddStrawman(0, 8, 10_000);
        ground.Do(frame => frame.Get<Npc>(champion).isChampion = true);
        var hits = ground.HearHits(champion);
        var golem = Raise(ground, Golem, 0, 4, isSpell: true);
        ground.Wait(150);
        Assert.InRange(hits.Count, 2, 5);
        // The champion is at z = 8 and the camera looks from the south, so a golem right in front
        // would cover it. It must stand more than 2 units south of it or more than 1.2 to the
        // side.
        Assert.True(8 - ground.PlaceOf(golem).Z > 2 || double.Abs(ground.PlaceOf(golem).X) > 1.2, $"{ground.PlaceOf(golem)}");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void An_ally_that_returns_appears_beside_its_hero_where_no_wall_is(int wall)
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        ground.AddBlock("Wall", wall, 0, Fixed.Ratio(1, 10), 3);
        // At 13 units the ally is beyond the distance at which it returns to its hero.
        var ally = Raise(ground, Friend, 0, 13);
        ground.Wait(8);
        // Multiplying by -wall folds both cases into one range: with the wall at x = 1 the ally
        // belongs near x = -1.4, with the wall at -1 near 1.4.
        Assert.InRange(ground.PlaceOf(ally).X * -wall, 1.3, 1.5);
    }

    [Fact]
    public void An_ally_without_prey_walks_after_its_hero()
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var ally = Raise(ground, Friend, 0, -2);
        ground.Play(new InputData { movementPressed = true }, 60);
        // Gives the ally time to catch up after the hero has stopped, so that the gap measured is
        // the one it keeps.
        ground.Wait(60);
        Assert.InRange(ground.Walked - ground.PlaceOf(ally).Z, 2, 3);
    }

    /// <summary>The largest body is that of the great frog.</summary>
    [Theory]
    [InlineData(Friend, 4, "30")]
    [InlineData(Friend, 16, "30")]
    [InlineData(Golem, 16, "60")]
    public void An_ally_strikes_an_enemy_of_any_size_and_spares_its_hero(string kind, int radiusInTenths, string damage)
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var enemy = ground.AddStrawman(0, 4, 10_000);
        // Replaces the body with a cylinder of radius 0.4 or 1.6. An ally that measured its reach
        // to the centre could fail to strike the wide one.
        ground.Do(frame => frame.Get<SimCollider>(enemy).Shape = SimShape.Cylinder(Fixed.Ratio(radiusInTenths, 10), 3));
        // Damage to anybody but the enemy is recorded as well, under a text that cannot equal the
        // expected number, so a blow against the hero fails the test.
        var hits = ground.Hear<EventObjectDealDamage>(hit => hit.objectRef == enemy ? $"{hit.damageAmount}" : "friendly fire");
        Raise(ground, kind, 1, -1);
        ground.Wait(240);
        Assert.InRange(hits.Count, 2, 5);
        Assert.All(hits, hit => Assert.Equal(damage, hit));
    }

    [Theory]
    [InlineData(Friend, -2)]
    [InlineData(Golem, -3)]
    public void An_ally_walks_round_its_hero_to_reach_an_enemy(string kind, int behind)
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var hits = ground.HearHits(ground.AddStrawman(0, 6, 10_000));
        // The hero stands exactly between the ally and the enemy, so a straight path is blocked.
        Raise(ground, kind, 0, behind);
        ground.Wait(150);
        Assert.NotEmpty(hits);
    }

    [Fact]
    public void Enemies_fight_an_ally_that_stands_nearer_than_the_hero()
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var enemy = ground.AddSleeper(NpcId.Skeleton, 0, 7);
        // Wakes the sleeper without hurting it, so no attacker draws its attention.
        ground.Do(frame => frame.Signals.NpcAgression(enemy));
        // The golem is 3 units from the enemy, the hero 7.
        var hits = ground.HearHits(Raise(ground, Golem, 0, 4, isSpell: true));
        ground.Wait(200);
        Assert.NotEmpty(hits);
        Assert.Equal(660, ground.Health(ground.Hero));
    }

    /// <summary>An enemy that waits for a trigger cannot move until it wakes.</summary>
    [Theory]
    [InlineData("an ally", true)]
    [InlineData("a barrel", true)]
    [InlineData("another enemy", false)]
    public void Whoever_is_hurt_from_the_heroes_side_wakes(string by, bool wakes)
    {
        using var ground = new PracticeGround(HeroId.Shaman);
        var sleeper = ground.AddSleeper(NpcId.Skeleton, 15, 0);
        // Puts the sleeper in the condition of an enemy that waits for its trigger; waking has to
        // lift it.
        ground.Do(frame => frame.Get<AllModifiersComponent>(sleeper).ActivateModifier(frame, ModifierType.SteeringDisabled, 0));
        if (by == "a barrel")
        {
            var barrel = ground.Add("things/barrel", 15, 1);
            // The hero strikes only the barrel, which stands one unit from the sleeper. Harm that
            // reaches the sleeper through it must still count as coming from the heroes' side.
            ground.Do(frame => new Attack(ground.Hero, 1, DamageType.Weapon).AddSingleTarget(barrel).Perform(frame));
            ground.Wait(90);
        }
        else
        {
            var other = by == "an ally" ? Raise(ground, Friend, 0, 2) : ground.AddSleeper(NpcId.Giant, 16, 0);
            ground.Do(frame => new Attack(other, 10, DamageType.Character).AddSingleTarget(sleeper).Perform(frame));
        }
        // Makes sure the harm arrived. Without this, the case of another enemy would pass even if
        // nothing had been hit.
        Assert.True(ground.Health(sleeper) < 10_000);
        Assert.Equal(wakes, (bool)ground.Frame.Get<Npc>(sleeper).aggroData.isAggressive);
        Assert.Equal(!wakes, ground.Has(sleeper, ModifierType.SteeringDisabled));
    }

    private static EntityHandle Raise(PracticeGround ground, string kind, int x, int z, bool isSpell = false) => ground.Do(frame =>
    {
        // Offsets count from where the hero stands now, not from the middle of the ground.
        var place = new SimTransform { Position = ground.Component<SimTransform>().Position + new FixedVec3(x, 0, z) };
        return AllyNpcSystem.TrySpawnAllyNpc(frame, EntityHandle.None, ground.Hero, AssetId.Of(kind), place, isSpell);
    });
}
