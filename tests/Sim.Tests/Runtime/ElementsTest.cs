/*
 * Checks the four elements that an attack can carry: fire, ice, corruption and lightning. Most
 * tests add an element to a hit in a Fight, wait for the element's system to work and compare
 * health, events or components. The numbers there come from the element configs in FightContent.
 * The last two tests use a PracticeGround and copies of the game's own element files. Lightning
 * needs somebody to answer its targeting requests, which NearestTarget does as a guest system.
 */
using static Cairnfall.Sim.Tests.Fight;

namespace Cairnfall.Sim.Tests;

public class ElementsTest
{
    [Fact]
    public void Fire_spreads_its_damage_over_the_time_that_it_burns()
    {
        using var fight = new Fight();
        var (hero, skeleton) = (fight.AddHero(100), fight.AddEnemy(100));
        var burns = fight.Hear<EventObjectDealDamage>(burn =>
            $"{burn.aggressor == hero} {burn.damageAmount} {burn.details.damageType} {burn.Tick}");

        // 55 in 3 seconds with 2 burns each: 9.17, dealt in whole numbers.
        fight.Hit(hero, skeleton, 0, with: (frame, attack) => attack.AddFireElemental(frame, 55));
        var begin = fight.Tick;
        fight.Wait(120);

        (int Tick, int Damage)[] expected = [(1, 9), (17, 9), (33, 9), (49, 10), (65, 9), (81, 9)];
        Assert.Equal(expected.Select(burn => $"True {burn.Damage} Character, FireElemental {begin + burn.Tick}"), burns);
        Assert.False(fight.Frame.Has<FireElemental>(skeleton));
    }

    [Fact]
    public void Ice_slows_as_far_as_ice_can()
    {
        using var fight = new Fight();
        var skeleton = fight.AddEnemy(100);
        // The attack asks for a slow of 90 percent, but SlowDownMaximum is 40, so a factor of 0.6
        // remains.
        fight.Hit(Nobody, skeleton, 1, with: (frame, attack) => attack.AddIceElemental(frame, Fixed.Ratio(9, 10)));
        Assert.True(fight.Frame.Has<IceElemental>(skeleton));
        Assert.Equal(1 - (Fixed)40 / 100, fight.Frame.Get<AllModifiersComponent>(skeleton).GetCombinedMovementModifierValue(fight.Frame));
    }

    [Fact]
    public void The_corrupted_fall_at_their_threshold_and_the_aggressor_gets_the_kill()
    {
        using var fight = new Fight();
        var (hero, skeleton) = (fight.AddHero(100), fight.AddEnemy(1000));
        var kills = fight.Hear<EventLivingObjectDied>(death => $"{death.killer == hero} {death.damageType}");
        // The threshold is a fifth of 1000. The first hit leaves 210, just above 200, and the
        // skeleton lives; 11 more leave 199, and the corruption kills it.
        fight.Hit(hero, skeleton, 790, with: (frame, attack) => attack.AddCorruptionElemental(frame, Fixed.Ratio(1, 5)));
        // The threshold is checked by a system and not by the hit, so a tick has to pass before
        // the result can be read.
        fight.Wait(1);
        Assert.Equal(210, fight.Health(skeleton));
        fight.Hit(hero, skeleton, 11);
        fight.Wait(1);
        Assert.Equal(["True Inevitable"], kills);
    }

    /// <summary>Three hits within reach of each other. When the next victim vanishes, the lightning ends.</summary>
    [Theory]
    [InlineData(false, 100, 80, 90)]
    [InlineData(true, 100, 0, 100)]
    public void Lightning_jumps_from_one_to_the_next(bool vanishes, int struck, int near, int behind)
    {
        // The arc has 3 hits of 10 and a reach of 5.5. From 0 it jumps to 4, from there to 7,
        // which is nearer than 0, and then back to 4, because 0 is now 7 away. That makes 100, 80
        // and 90. The hero at 50 is out of reach.
        using var fight = new Fight(new NearestTarget());
        var hero = fight.AddHero(100, x: 50);
        var ends = fight.Hear<EventControlledDestruction>(end => $"{end.Tick}");
        var strikers = fight.Hear<EventObjectDealDamage>(hit => $"{hit.aggressor}");
        EntityHandle[] skeletons = [fight.AddEnemy(100, x: 0), fight.AddEnemy(100, x: 4), fight.AddEnemy(100, x: 7)];
        fight.Hit(hero, skeletons[0], 0, with: (frame, attack) => attack.AddElectricElemental(frame, 10));
        // A jump takes 0.2 seconds, or 6 ticks. After 4 the arc is still on its way to its first
        // victim, so destroying that one means that nobody is hurt.
        fight.Wait(4);
        if (vanishes)
            fight.Do(frame => frame.Destroy(skeletons[1]));
        fight.Wait(60);

        Assert.Single(ends);
        Assert.Equal(0, fight.Frame.Count<ElectricElementalArc>());
        Assert.All(strikers, striker => Assert.Equal($"{hero}", striker));
        // A destroyed skeleton counts as 0, which is the middle value of the second row.
        Assert.Equal([struck, near, behind], skeletons.Select(who => fight.Frame.Exists(who) ? (int)fight.Health(who) : 0));
    }

    [Theory]
    [InlineData(ModifierType.DamageReductionAfterRevive)]
    [InlineData(ModifierType.DamageReductionInSafeArea)]
    [InlineData(ModifierType.NullShieldPerk)]
    public void Full_protection_also_stops_lightning(ModifierType protection)
    {
        using var fight = new Fight();
        var hero = fight.AddHero(100);
        // The same hit without protection comes first. It takes 10, which proves that the later
        // one is stopped by the modifier and not by the damage type.
        fight.Hit(Nobody, hero, 10, DamageType.ElectricElemental);
        fight.Give(hero, protection);
        fight.Hit(Nobody, hero, 10, DamageType.ElectricElemental);
        Assert.Equal(90, fight.Health(hero));
    }

    [Fact]
    public void The_elements_of_the_game_burn_chill_corrupt_and_jump()
    {
        using var ground = new PracticeGround(HeroId.Warrior);
        var (struck, beside) = (ground.AddStrawman(0, 6, 1000), ground.AddStrawman(2, 6, 1000));
        // The attack deals 0 by itself. The first strawman loses 60 to fire and 7 to one arc hit,
        // 933 left; the second loses 7 twice, 986 left. Both stay far above the corruption
        // threshold of 100.
        ground.Do(frame => new Attack(ground.Hero, 0, DamageType.Character).AddSingleTarget(struck)
            .AddFireElemental(frame, 60).AddIceElemental(frame, 1).AddCorruptionElemental(frame, Fixed.Ratio(1, 10))
            .AddElectricElemental(frame, 7).Perform(frame));
        Assert.True(ground.Frame.Has<IceElemental>(struck) && ground.Frame.Has<CorruptionElemental>(struck));
        ground.Wait(150);

        // Six burns of 10, and an arc that goes there, back, and there again.
        Assert.Equal((933, 986), (ground.Health(struck), ground.Health(beside)));
    }

    [Theory]
    [InlineData("[\"IceElemental\", \"elements/ice\"],", "IceElemental needs a row")]
    [InlineData(", DOT_TicksPerSec = 2", "DOT_TicksPerSec: it must be above 0")]
    [InlineData("elementalPrototype = \"elements/arc\"", "a template with ElectricElementalArc")]
    public void Content_without_a_complete_element_is_refused(string cut, string reason)
    {
        using var folder = new TemporaryFolder();
        var elements = folder.Path + "/elements";
        Directory.CreateDirectory(elements);
        // The cut is made in every copied file and changes only those that contain the text. It
        // must match the game's files to the letter: if they are reworded, nothing is removed and
        // the expected error does not come.
        foreach (var file in Directory.GetFiles(GameFolder.Path + "/elements").Append(GameFolder.Path + "/match/elements.toml"))
            File.WriteAllText(Path.Combine(elements, Path.GetFileName(file)), File.ReadAllText(file).Replace(cut, ""));
        Assert.Contains(reason, Assert.Throws<ContentException>(() => GameContent.Load(folder.Path)).Message);
    }

    /// <summary>Stands in for the TargetingSystem, which a Fight lacks: lightning gets the nearest other enemy in range.</summary>
    private sealed class NearestTarget : TickSystem
    {
        public override void Update(Frame frame)
        {
            foreach (var (_, request) in frame.Each<TS_VisibleEnemyOrClosestDestructible>())
            {
                // The search starts with the range as the distance to beat, so a body exactly at
                // the range is not taken, and of two equally near ones the first stays.
                var nearest = request.Value.range;
                foreach (var (other, _, transform) in frame.Each<Npc, SimTransform>())
                {
                    var distance = FixedVec3.Distance(transform.Value.Position, request.Value.position);
                    if (other == request.Value.invokerEntityRef || distance >= nearest)
                        continue;
                    nearest = distance;
                    request.Value.target = other;
                }
                // The request is marked done even when nobody was in range; its target is then
                // left as it was.
                request.Value.skillTargetingRequestState = SkillTargetingRequestState.Done;
            }
        }
    }
}
