/*
 * Plays the wizard's laser through its whole cycle: it burns energy while held, hits on a fixed
 * beat, ends in a blast when empty, and refills. Each test sets up a PracticeGround, subscribes to
 * hits or blasts, plays input tick by tick and then reads the Laser component through the two
 * helpers at the end. The tests share their arithmetic: thirty ticks make a second, a hit does 22,
 * the beam is 7 long, and a full weapon held from the start runs dry at tick 121. Waiting times
 * are chosen around that tick, so a change of balance can touch several tests.
 */
using static Cairnfall.Sim.Tests.PracticeGround;

namespace Cairnfall.Sim.Tests;

public class WizardTest
{
    /// <summary>22 damage against 90 health, three times a second. The first hit is due at once.</summary>
    [Fact]
    public void Five_ticks_of_the_beam_fell_a_skeleton()
    {
        using var ground = new PracticeGround(HeroId.Wizard);
        // The target is 5 units away and off to the side, and Press carries no aim of its own
        // here, so the beam has to find it.
        var hits = ground.HearHits(ground.AddStrawman(3, 4, 90));
        ground.Play(Press, 50);
        // Four hits of 22 make 88, so the fifth finds only 2 health left.
        Assert.Equal(["1: 22", "9: 22", "19: 22", "29: 22", "39: 2"], hits);
    }

    [Fact]
    public void The_beam_goes_through_enemies_and_ends_at_a_wall()
    {
        using var ground = new PracticeGround(HeroId.Wizard);
        var edge = Fixed.Ratio(6, 10);
        EntityHandle[] line = [ground.AddStrawman(0, 3, 100), ground.AddStrawman(edge, 4, 100), ground.AddStrawman(-1, 4, 100)];
        // The last two numbers are half extents: the near face lies at 5.5 - 0.5 = 5, which is the
        // Z where the beam has to end.
        ground.AddBlock("Dummy", 0, Fixed.Ratio(11, 2), 3, Fixed.Half);
        var hidden = ground.AddStrawman(0, 7, 100);
        ground.Play(Press);
        // The beam has width: a target 0.6 beside its line is hit, one a full unit beside it is
        // not.
        Assert.Equal([78, 78, 100, 100], line.Append(hidden).Select(ground.Health));
        Assert.Equal(5, ground.Rounded(Assert.Single(Beams(ground)).endPoint).Z);
    }

    /// <summary>Aimed 45 degrees to the right, at a wall 2 units away. The beam is 7 long.</summary>
    [Theory]
    [InlineData(0, 1, 100)]
    [InlineData(1, 2, 78)]
    public void A_reflected_beam_goes_on_with_the_length_that_is_left(int reflections, int segments, int health)
    {
        using var ground = new PracticeGround(HeroId.Wizard);
        ground.AddBlock("Dummy", 3, 0, 1, 10);
        // The beam meets the wall at about (2, 2) after 2.83 units and turns back to the left. It
        // crosses (0, 4) after another 2.83, within its length of 7, so only a reflected beam gets
        // here.
        var aroundTheCorner = ground.AddStrawman(0, 4, 100);
        ground.Do(_ => Laser(ground).reflectedBeamsCount = reflections);
        // Two ticks contain just the first hit, hence 100 - 22 = 78.
        ground.Play(Press with { attackDragged = true, attackAngle = -45, attackRange = 1 }, 2);
        Assert.Equal((segments, health), (Beams(ground).Count, ground.Health(aroundTheCorner)));
        // Raw counts 65536ths of a unit. Without a reflection the beam ends at the wall, short of
        // 7, so the sum is checked only for the other case.
        if (reflections > 0)
            Assert.Equal(7, Beams(ground).Sum(beam => FixedVec3.Distance(beam.startPoint, beam.endPoint).Raw / 65536.0), 0.05);
    }

    /// <summary>10 energy: 0.5 to start and 0.08 a tick make 4 seconds. Then 2.1 seconds until half of it is back.</summary>
    [Fact]
    public void An_emptied_laser_fires_one_wide_blast_and_is_locked_until_it_is_half_full()
    {
        using var ground = new PracticeGround(HeroId.Wizard);
        ground.AddStrawman(0, 3, 10_000);
        // This target stands too far aside for the beam but within the wider blast, so its list
        // must hold the blast's 70 and nothing from the 120 ticks before.
        var beside = ground.HearHits(ground.AddStrawman(Fixed.Ratio(9, 10), 5, 10_000));
        var start = ground.Frame.Number;
        var states = new List<string>();
        for (var tick = 0; tick < 200; tick++)
        {
            // Read before the tick and compared after it, so a change is recorded with the tick
            // that caused it.
            var wasWorking = Laser(ground).isWorking;
            ground.Play(Press);
            if (Laser(ground).isWorking != wasWorking)
                states.Add($"{ground.Frame.Number - start}: {(wasWorking ? "off" : "on")}{(ground.Weapon.isLocked ? ", locked" : "")}");
        }
        Assert.Equal(["1: on", "121: off, locked", "185: on"], states);
        Assert.Equal(["121: 70"], beside);
    }

    /// <summary>The wall is half a unit to the right, and the blast reaches a little farther to each side.</summary>
    [Fact]
    public void The_blast_of_a_hero_who_hugs_a_wall_flies_along_it()
    {
        using var ground = new PracticeGround(HeroId.Wizard);
        ground.AddBlock("Wall", Fixed.Ratio(15, 10), 5, 1, 20);
        // The end point is read while the event is being handled, when the beam still has the
        // shape of the blast.
        var blasts = ground.Hear<EventLaserStop>(_ => $"{ground.Rounded(Assert.Single(Beams(ground)).endPoint)}");
        ground.Play(Press, 130);
        Assert.Equal(["(0, 7)"], blasts);
    }

    /// <summary>No input reaches the weapon while the spell is aimed.</summary>
    [Fact]
    public void Aiming_the_spell_does_not_keep_an_empty_beam_alive()
    {
        using var ground = new PracticeGround(HeroId.Wizard);
        var blasts = ground.Hear<EventLaserStop>(_ => "blast");
        // A hundred ticks use 0.5 + 100 * 0.08 = 8.5 of the 10 energy. The rest runs out during
        // the 40 ticks of aiming, and the lock then outlasts them.
        ground.Play(Press, 100);
        ground.Play(new InputData { skillType = SkillType.Spell, attackPressed = true }, 40);
        Assert.Equal((1, false), (blasts.Count, (bool)Laser(ground).isWorking));
    }

    [Theory]
    [InlineData(0, 1.2)]
    [InlineData(50, 1.8)]
    public void A_released_laser_refills_without_a_blast(int percentFaster, double inTenTicks)
    {
        using var ground = new PracticeGround(HeroId.Wizard);
        var blasts = ground.Hear<EventLaserStop>(_ => "blast");
        ground.Do(frame => ground.Component<AllModifiersComponent>().ActivateModifier(
            frame, ModifierType.Wizard_Special_EnergyRegenMultiplier, 0, (ParameterType.IncreasePercent, percentFaster)));
        ground.Play(Press, 100);
        // The release takes effect in this tick. About 1.5 energy is left by then, so the refill
        // measured next stays far below the maximum. With 50 percent more, 1.2 becomes 1.8.
        ground.Wait(1);
        var before = ground.Weapon.energy.currentEnergy;
        ground.Wait(10);
        Assert.Equal(inTenTicks, (ground.Weapon.energy.currentEnergy - before).Raw / 65536.0, 0.01);
        Assert.Empty(blasts);
    }

    [Theory]
    [InlineData("stunned")]
    [InlineData("killed")]
    public void The_beam_is_off_while_its_hero_is_out_and_comes_back_with_him(string how)
    {
        using var ground = new PracticeGround(HeroId.Wizard);
        var target = ground.AddStrawman(0, 3, 10_000);
        ground.Play(Press, 5);
        // Unlike Play, Hold keeps the button down through the waits that follow, so the beam can
        // come back without a new press.
        ground.Hold(Press);
        if (how == "killed")
            ground.Kill(ground.Hero);
        else
            ground.Do(frame => ground.Component<AllModifiersComponent>().ActivateModifier(frame, ModifierType.Stun, 1));
        // Subscribed only now, so that the hits of the first five ticks are not counted.
        var hits = ground.HearHits(target);
        ground.Wait(25);
        Assert.Equal((0, false), (hits.Count, (bool)Laser(ground).isWorking));
        if (how == "killed")
            ground.Revive();
        ground.Wait(10);
        Assert.True(Laser(ground).isWorking && hits.Count > 0);
    }

    [Fact]
    public void The_end_of_the_match_puts_the_beam_out()
    {
        using var ground = new PracticeGround(HeroId.Wizard);
        ground.Hold(Press);
        ground.Game.SendCommand(new PlayerSlot(0), new FinishGameCommand { isWin = true });
        // Shorter than the 121 ticks a full weapon lasts, so an empty weapon cannot be what puts
        // the beam out.
        ground.Wait(100);
        Assert.Equal((true, false), (ground.Frame.IsGameEnded, (bool)Laser(ground).isWorking));
    }

    /// <summary>
    /// Returned by reference, so that a test can also write to the component in the frame, as the
    /// reflection test does.
    /// </summary>
    private static ref Laser Laser(PracticeGround ground) => ref ground.Frame.Get<Laser>(ground.Weapon.weaponEntityRef);

    /// <summary>
    /// Copies the segments of the beam into a list: one for a straight beam and one more for each
    /// reflection that took place.
    /// </summary>
    private static List<LaserBeam> Beams(PracticeGround ground) => [.. ground.Frame.Resolve(Laser(ground).laserBeams)];
}
