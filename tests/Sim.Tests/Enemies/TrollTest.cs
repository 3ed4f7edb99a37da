/*
 * Plays the troll boss in his own room, where the number of earlier victories decides which
 * attacks he knows. Tests follow him through his state names and the attack type stored on his
 * component. He does nothing until woken, so a test first places the hero or attaches listeners,
 * then wakes him directly or through Provoke, and only then waits for a state. Where one detail
 * matters, entities are moved or destroyed in the middle of the fight to keep other causes out.
 */
using static Cairnfall.Sim.TrollBossAttackType;

namespace Cairnfall.Sim.Tests.Enemies;

public class TrollTest
{
    [Fact]
    public void He_sleeps_unhurt_until_his_room_wakes_him()
    {
        using var fight = Skirmish.InRoomOf(NpcId.TrollBoss, victories: 0);
        var troll = fight.All<TrollBossNpc>().Single();
        var awakenings = fight.HearTicks<EventBossAwake>();
        var health = fight.HealthOf(troll);
        fight.Hit(fight.Hero, troll, 10);
        fight.Wait(60);
        // The same hit of 10 that takes nothing here takes exactly 10 once he has been woken.
        Assert.Equal(("Sleep", health), (fight.StateOf(troll), fight.HealthOf(troll)));

        fight.Wake(troll);
        fight.Hit(fight.Hero, troll, 10);
        Assert.Equal(("Wake", health - 10, 1), (fight.StateOf(troll), fight.HealthOf(troll), awakenings.Count));
    }

    /// <summary>The hero is always the given distance away when the troll chooses.</summary>
    [Theory]
    [InlineData(0, 2, "Melee Charge Melee Melee Melee Charge")]
    [InlineData(0, 8, "Charge Melee Charge Charge Charge Melee")]
    [InlineData(1, 5, "Melee Charge ProjectileWaves Charge Melee ProjectileWaves")]
    [InlineData(2, 5, "Melee Charge Traps Charge Melee Traps")]
    public void His_attacks_unfold_from_fight_to_fight_and_depend_on_distance(int victories, int distance, string attacks)
    {
        using var fight = Skirmish.InRoomOf(NpcId.TrollBoss, victories);
        var troll = fight.All<TrollBossNpc>().Single();
        // The troll stands at z = 6, so a distance of 2 puts the hero at z = 4 and a distance of 8
        // at z = -2.
        fight.Put(fight.Hero, 0, 6 - distance);
        fight.Wake(troll);
        fight.Wait(30);

        // Asks the decision maker directly six times, so that no attack is played out and changes
        // the distance. The query is lazy and runs once, inside the Join below; enumerating it
        // again would make six more decisions.
        var chosen = Enumerable.Range(0, 6).Select(_ => fight.Do(frame =>
        {
            new BossAttackDecisionMaker().Update(frame, troll, new AIContext(frame, troll));
            return frame.Get<TrollBossNpc>(troll).attackType;
        }));
        Assert.Equal(attacks, string.Join(' ', chosen));
    }

    [Fact]
    public void Axes_fly_in_three_rings_of_eight_that_turn()
    {
        using var fight = Skirmish.InRoomOf(NpcId.TrollBoss, victories: 1);
        var axes = new List<(int Tick, FixedVec2 Way)>();
        // Takes the axe that has flown the least as the new one. Axes of one ring may tie at the
        // same distance, so only the first entry of each ring is sure to describe its own axe, and
        // the turn is measured on those alone.
        fight.Game.Events.Subscribe<EventProjectileCreated>(axes, _ => axes.Add((
            fight.Frame.Number, fight.Frame.Get<ProjectileComponent>(fight.All<ProjectileComponent>().MaxBy(Nearness)).direction.XZ)));
        var troll = Provoke(fight, ProjectileWaves);
        fight.WaitUntil(() => fight.StateOf(troll) == "Strike");
        // Both waits are needed: he is still threatening when Provoke returns, so this one alone
        // would end at once.
        fight.WaitUntil(() => fight.StateOf(troll) != "Strike");

        var rings = axes.GroupBy(axe => axe.Tick).ToList();
        // Axes of one ring share a tick. Three groups also rule out stray axes in between.
        Assert.Equal([8, 8, 8], rings.Select(ring => ring.Count()));
        // Eight axes stand 45 degrees apart, so a turn shows only in the remainder by 45. An angle
        // of 61.6 is rounded to 62 and leaves 17. The same turn measured against the other
        // direction leaves 45 - 17 = 28, hence the two pairs of values.
        Assert.All(rings.Zip(rings.Skip(1)), pair => Assert.Contains(
            (int)(FixedVec2.Angle(pair.First.First().Way, pair.Second.First().Way) + Fixed.Half) % 45, (int[])[16, 17, 28, 29]));

        Fixed Nearness(EntityHandle axe) => -fight.Frame.Get<UniversalProjectile>(axe).distance;
    }

    [Fact]
    public void A_pile_hurts_only_once_it_is_solid_and_breaks_on_the_hero()
    {
        using var fight = Skirmish.InRoomOf(NpcId.TrollBoss, victories: 2);
        var middle = fight.PlaceOf(fight.Hero);
        var troll = Provoke(fight, Traps);
        fight.WaitUntil(() => fight.All<TrollBossPileEffect>().Count > 0);
        var piles = fight.All<TrollBossPileEffect>();
        // Taken only now, because attacks that came before the traps may already have hurt the
        // hero.
        var before = fight.Wounds;
        var damage = fight.Frame.Get<TrollBossPileEffect>(piles[0]).damage;
        // Leaves a single pile on the hero and puts the troll 10 units away, so that any new wound
        // comes from that pile.
        fight.Do(frame =>
        {
            piles.Skip(1).ToList().ForEach(pile => frame.Destroy(pile));
            frame.Get<SimTransform>(troll).Position = middle + FixedVec3.Forward * 10;
            frame.Get<SimTransform>(fight.Hero).Position = frame.Get<SimTransform>(piles[0]).Position = middle;
        });
        fight.Wait(22);
        // The list was filled before the others were destroyed, so its count is still the number
        // of piles he set.
        Assert.Equal((4, before), (piles.Count, fight.Wounds));

        fight.Wait(5);
        // Between 22 and 27 ticks the pile hurts once and is gone. Checking that damage is above
        // zero keeps the comparison of wounds from passing emptily.
        Assert.Equal((true, before + damage, false), (damage > 0, fight.Wounds, fight.Frame.Exists(piles[0])));
    }

    [Fact]
    public void A_stun_ends_his_charge()
    {
        using var fight = Skirmish.InRoomOf(NpcId.TrollBoss, victories: 0);
        var troll = Provoke(fight, Charge);
        // The charge opens with a threat, and the stun has to interrupt the run itself.
        fight.WaitUntil(() => fight.StateOf(troll) == "Run");
        fight.Stun(troll, 1);
        // Four ticks are far less than the stun's one second, so he must still be stunned.
        fight.Wait(4);

        Assert.Equal(("Stunned", false), (fight.StateOf(troll), (bool)fight.Frame.Get<TrollBossNpc>(troll).isAttacking));
    }

    [Fact]
    public void A_pillar_dazes_him_and_shelters_from_both_swings()
    {
        using var fight = Skirmish.InRoomOf(NpcId.TrollBoss, victories: 0);
        var troll = fight.All<TrollBossNpc>().Single();
        fight.Put(fight.Hero, -7, 6);
        fight.Wake(troll);
        fight.WaitUntil(() => fight.StateOf(troll) == "Threaten");
        fight.Put(fight.Hero, 0, 0);
        // Waiting for either outcome lets a charge that misses the pillar fail at the assertion,
        // with the state he ended in.
        fight.WaitUntil(() => fight.StateOf(troll) is "Dazed" or "Stay");
        Assert.Equal("Dazed", fight.StateOf(troll));

        fight.WaitUntil(() => fight.StateOf(troll) == "Swing" && fight.Frame.Get<TrollBossNpc>(troll).attackType == Melee);
        var before = fight.Wounds;
        fight.Do(frame =>
        {
            var (wall, stand) = (frame.Create(), frame.Get<SimTransform>(troll));
            frame.Get<SimTransform>(fight.Hero).Position = stand.Position + stand.Rotation.Forward * 3;
            // The wall goes 2 units ahead of him and the hero 3, so it stands between them.
            // Copying his transform keeps his rotation, which turns the thin side of the box along
            // his line of attack.
            frame.Set(wall, stand with { Position = stand.Position + stand.Rotation.Forward * 2 });
            frame.Set(wall, new SimCollider
            {
                Shape = SimShape.Box(new(3, 3, Fixed.Ratio(1, 10))), Layer = GameLayers.Table.IndexOf("Wall"), Enabled = true,
            });
        });
        // Long enough for both swings of the attack to pass.
        fight.Wait(55);
        Assert.Equal(before, fight.Wounds);
    }

    /// <summary>Wakes the troll and plays until he warns of this attack.</summary>
    private static EntityHandle Provoke(Skirmish fight, TrollBossAttackType attack)
    {
        var troll = fight.All<TrollBossNpc>().Single();
        fight.Wake(troll);
        // The state and the type are checked together, since he may threaten with other attacks
        // first: with two victories and the hero 5 away, traps are his third choice.
        fight.WaitUntil(() => fight.StateOf(troll) == "Threaten" && fight.Frame.Get<TrollBossNpc>(troll).attackType == attack);
        return troll;
    }
}
