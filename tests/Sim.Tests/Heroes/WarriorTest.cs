/*
 * Plays the warrior's sword on a practice ground and compares exact damage, energy and position.
 * Each test builds its own PracticeGround, places targets by sideways and forward distance, plays
 * an attack for a number of ticks and then reads the result. The expected numbers rest on a blow
 * of 56 damage, so a change of that balance has to be carried into them.
 */
using static Cairnfall.Sim.Tests.PracticeGround;

namespace Cairnfall.Sim.Tests;

public class WarriorTest
{
    /// <summary>56 damage against 90 health. The blow falls 0.2 seconds into the swing, and the sword then rests 0.625 seconds.</summary>
    [Fact]
    public void Two_blows_fell_a_skeleton_in_little_more_than_a_second()
    {
        using var ground = new PracticeGround(HeroId.Warrior);
        ground.AddStrawman(0, 2, 90);
        var start = ground.Frame.Number;
        var hits = ground.Hear<EventObjectDealDamage>(hit => $"{hit.Tick - start}: {hit.damageAmount}, {hit.details.currentHealth} left");
        ground.Play(Press, 40);
        // The second blow reports the 34 health that was left (90 - 56), not its full 56.
        Assert.Equal(["8: 56, 34 left", "34: 34, 0 left"], hits);
        Assert.Equal(2, ground.Weapon.energy.currentEnergy);
    }

    /// <summary>The sword lunges from beyond half its range; a closer target is hit without a step.</summary>
    [Theory]
    [InlineData(25, 1.1)]
    [InlineData(14, 0)]
    public void He_steps_into_the_blow(int distance, double step)
    {
        using var ground = new PracticeGround(HeroId.Warrior);
        ground.AddStrawman(0, Fixed.Ratio(distance, 10), 1000);
        ground.Play(Press, 12);
        Assert.Equal(step, ground.Walked, 0.05);
    }

    [Fact]
    public void A_dash_pressed_in_the_step_follows_it()
    {
        using var ground = new PracticeGround(HeroId.Warrior);
        ground.AddStrawman(0, Fixed.Ratio(25, 10), 1000);
        ground.Play(Press, 3);
        // The step itself runs as MovementState.Dash. This proves that the next press falls into
        // the step.
        Assert.Equal(MovementState.Dash, ground.Component<MovingObject>().movementState);
        ground.Play(new() { skillType = SkillType.Dash, attackDragged = true, attackClicked = true, attackAngle = 90, attackRange = 1 });
        // The target is straight ahead, so only the dash at 90 degrees accounts for X below -4.
        ground.Wait(20);
        Assert.Equal(1, ground.Dash.remainingStacks);
        Assert.True(ground.PlaceOf(ground.Hero).X < -4, $"at {ground.PlaceOf(ground.Hero)}");
    }

    [Fact]
    public void Six_blows_charge_one_that_reaches_behind_him_and_stuns()
    {
        using var ground = new PracticeGround(HeroId.Warrior);
        var (before, behind) = (ground.AddStrawman(0, 1, 1000), ground.AddStrawman(2, -1, 1000));
        while (!ground.Weapon.IsMaxEnergyReached)
            ground.Play(Press);
        // Six blows of 56 take 336 from the front target alone. The charged one then takes 112
        // from both: 664 - 112 = 552 and 1000 - 112 = 888.
        Assert.Equal((664, 1000), (ground.Health(before), ground.Health(behind)));
        while (ground.Weapon.IsMaxEnergyReached)
            ground.Play(Press);
        Assert.Equal((552, 888), (ground.Health(before), ground.Health(behind)));
        Assert.True(ground.Frame.Get<AllModifiersComponent>(behind).IsStunnedOrFrozen(ground.Frame));
    }

    [Fact]
    public void Walls_stop_the_sword_and_crates_do_not_charge_it()
    {
        using var ground = new PracticeGround(HeroId.Warrior);
        var hidden = ground.AddStrawman(0, 2, 100);
        var wall = ground.Add("things/crate", 0, 1);
        ground.Do(frame => frame.Get<SimCollider>(wall).Layer = GameLayers.Table.IndexOf("Wall"));
        ground.Add("things/crate", Fixed.Ratio(15, 10), Fixed.Ratio(15, 10));
        // Ten ticks hold one blow: in the first test they land at ticks 8 and 34.
        ground.Play(Press with { attackDragged = true }, 10);
        Assert.Equal((100, 0), (ground.Health(hidden), ground.Weapon.energy.currentEnergy));
    }
}
