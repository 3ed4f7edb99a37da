/*
 * Stages short fights in which an enemy runs at the hero or blows itself up, and checks what its
 * body does on the way. A test opens its own Skirmish, calls enemies in by kind and x and z, and
 * steps the simulation with Wait or WaitUntil until a state name or a wound marks the moment to
 * interfere or to measure. Enemy states are compared as strings, so renaming a state breaks these
 * waits.
 */
namespace Cairnfall.Sim.Tests.Enemies;

/// <summary>The kinds that attack with their body: spearman, lancer and kamikaze.</summary>
public class ChargersTest
{
    [Fact]
    public void A_spearman_stops_at_his_victim_and_can_be_hit_again_after_the_lunge()
    {
        using var fight = new Skirmish();
        var spearman = fight.Call(NpcId.SpearMan, 8, 0);
        fight.WaitUntil(() => fight.Wounds > 0);
        // The first wound falls during the lunge, while the collider is still off its usual layer;
        // ten ticks later it must be back on NPC.
        Assert.Equal("IgnoreNpcCollision", LayerOf(fight, spearman));
        fight.Wait(10);

        Assert.InRange(fight.Distance(spearman), 0.7f, 2);
        Assert.Equal("NPC", LayerOf(fight, spearman));
        fight.WaitUntil(() => fight.StateOf(spearman) == "Sidestep");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_lancer_throws_the_hero_out_of_his_lane_and_stuns_himself_at_the_wall(int side)
    {
        using var fight = new Skirmish();
        var lancer = fight.Call(NpcId.Lancer, 7, 0);
        fight.WaitUntil(() => fight.StateOf(lancer) == "Swing");
        var lane = fight.PlaceOf(fight.Hero).Z;
        // A quarter of a unit off the lane: near enough to be hit, yet enough to decide the side
        // of the throw.
        fight.Put(fight.Hero, 0, Fixed.Ratio(side, 4));
        fight.WaitUntil(() => fight.Wounds > 0);
        Assert.True(fight.Suffers(fight.Hero, ModifierType.Stun));
        fight.WaitUntil(() => fight.StateOf(lancer) != "Rest");

        Assert.Equal(("Stunned", 90), (fight.StateOf(lancer), fight.Wounds));
        // Multiplying by side folds both cases into one check: with side -1, a shift of -1.5
        // counts as 1.5.
        Assert.True((fight.PlaceOf(fight.Hero).Z - lane) * side > 1);
        fight.WaitUntil(() => fight.Wounds == 180);
    }

    [Fact]
    public void A_lancer_whose_charge_ends_far_away_comes_back()
    {
        using var fight = new Skirmish();
        fight.Put(fight.Hero, 8, 0);
        var lancer = fight.Call(NpcId.Lancer, 12, 0);
        fight.WaitUntil(() => fight.StateOf(lancer) == "Stunned");
        Assert.True(fight.Distance(lancer) > 18);
        fight.WaitUntil(() => fight.StateOf(lancer) == "Threaten");
    }

    [Fact]
    public void A_lancer_stunned_in_his_charge_walks_on_harmless_and_at_his_own_speed()
    {
        using var fight = new Skirmish();
        var lancer = fight.Call(NpcId.Lancer, 8, 0);
        // The run itself happens in "Rest": in the wall test above, the lancer is still in it
        // after wounding the hero.
        fight.WaitUntil(() => fight.StateOf(lancer) == "Rest");
        fight.Stun(lancer, Fixed.Half);
        fight.Wait(20);
        // The hero is set one unit from the lancer, so a charge that could still hurt would show
        // up as wounds.
        fight.Do(frame => frame.Get<SimTransform>(fight.Hero).Position = fight.PlaceOf(lancer) - new FixedVec3(1, 0, 0));
        fight.Wait(10);

        var walk = fight.Frame.Get<MovingObject>(lancer).standardMovement;
        Assert.Equal((0, 3, LayerUtils.GetAllObstaclesMask(fight.Frame)), (fight.Wounds, walk.baseSpeed, walk.movementMask));
    }

    [Fact]
    public void Lancers_run_through_other_enemies_and_stop_each_other_unhurt()
    {
        using var fight = new Skirmish();
        EntityHandle[] lancers = [fight.Call(NpcId.Lancer, 7, 0), fight.Call(NpcId.Lancer, -7, 0)];
        fight.WaitUntil(() => lancers.All(lancer => fight.StateOf(lancer) == "Swing"));
        fight.Put(fight.Hero, 0, 4);
        var bystander = fight.Call(NpcId.Giant, 4, 0);
        fight.Stun(bystander, 5);
        fight.WaitUntil(() => lancers.All(lancer => fight.StateOf(lancer) == "Stunned"));

        // The hero stands 4 beside the lane, so a distance of 4.5 means at most 2.06 from the
        // middle, the root of 20.25 - 16.
        Assert.All(lancers, lancer => Assert.InRange(fight.Distance(lancer), 4, 4.5f));
        Assert.Equal<Fixed>([200, 200, 320], lancers.Append(bystander).Select(fight.HealthOf));
    }

    /// <summary>The hit comes in each of the four ticks between two graph updates.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_hit_lights_a_kamikaze_once_and_its_blast_takes_other_enemies_with_it(int delay)
    {
        using var fight = new Skirmish();
        var warnings = fight.HearTicks<EventNpcAttackWarning>();
        var blasts = fight.HearTicks<EventKamikazeExplode>();
        var kamikaze = fight.Call(NpcId.Kamikaze, 10, 0);
        var bystander = fight.Call(NpcId.Giant, 10, 2);
        fight.Stun(bystander, 5);
        fight.Wait(delay);
        fight.Hit(fight.Hero, kamikaze, 1);
        fight.Wait(15);
        // A second hit halfway through must neither warn again nor restart the fuse, which Single
        // and the 29 ticks below check together.
        fight.Hit(fight.Hero, kamikaze, 1);
        fight.WaitUntil(() => blasts.Count > 0);

        Assert.Equal(29, blasts[0] - Assert.Single(warnings));
        Assert.Equal((0, 320 - 140, 0), (fight.HealthOf(kamikaze), fight.HealthOf(bystander), fight.Wounds));
    }

    private static string LayerOf(Skirmish fight, EntityHandle entity) =>
        GameLayers.Table.NameOf(fight.Frame.Get<SimCollider>(entity).Layer);
}
