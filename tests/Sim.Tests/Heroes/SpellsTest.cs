using static Cairnfall.Sim.Tests.PracticeGround;

namespace Cairnfall.Sim.Tests;

public class SpellsTest
{
    /// <summary>A tap against an enemy 4 units ahead and 3 to the right, and the damage that the spell deals it in six seconds.</summary>
    [Theory]
    [InlineData("rain-of-arrows", "35: 20, 51: 20, 67: 20, 83: 20, 99: 20, 115: 20")]
    [InlineData("jump", "19: 80")]
    [InlineData("ice-field", "15: 12, 31: 12, 47: 12, 63: 12, 79: 12, 95: 12, 111: 12, 127: 12")]
    [InlineData("golem", "65: 60, 145: 60")]
    [InlineData("fire-ball", "12: 90")]
    [InlineData("ice-bomb", "18: 60")]
    public void A_spell_deals_its_damage_and_leaves_nothing_behind(string spell, string damage)
    {
        using var ground = Caster(spell);
        var hits = ground.HearHits(ground.AddStrawman(3, 4, 10_000));
        ground.Play(TapSpell);
        ground.Wait(180);
        Assert.Equal(damage, string.Join(", ", hits));
        Assert.Equal((0, 0), (ground.Frame.Count<SpellEffect>(), ground.Frame.Count<ProjectileComponent>()));
    }

    /// <summary>An enemy stands 5 units to the right, or none is in sight. A leap or a golem comes down short of it.</summary>
    [Theory]
    [InlineData("ice-field", 0, true, 5, 0)]
    [InlineData("ice-field", 0, false, 0, 7)]
    [InlineData("ice-field", 40, true, 0, 2.8)]
    [InlineData("jump", 0, true, 4.1, 0)]
    [InlineData("jump", 0, false, 0, 6)]
    [InlineData("golem", 0, true, 4.3, 0)]
    [InlineData("golem", 60, true, 0, 3)]
    public void A_tap_chooses_the_place_and_a_drag_names_it(string spell, int dragPercent, bool hasEnemy, double x, double z)
    {
        using var ground = Caster(spell);
        ground.AddStrawman(hasEnemy ? 5 : 20, 0, 10_000);
        ground.Play(dragPercent == 0 ? TapSpell : AimSpell(dragPercent));
        ground.Wait(5);
        var target = ground.Frame.Get<SpellEffect>(Assert.Single(ground.All<SpellEffect>())).targetPosition;
        Assert.Equal((x, z), ground.Rounded(target));
    }

    /// <summary>The cooldown is changed to 2 seconds, and the button is tapped all the time for 12.</summary>
    [Theory]
    [InlineData("rain-of-arrows", 6)]
    [InlineData("golem", 6)]
    [InlineData("ice-field", 2)]
    [InlineData("fire-ball", 2)]
    public void A_changed_cooldown_counts_for_the_rain_and_the_golem_only(string spell, int casts)
    {
        using var ground = Caster(spell);
        ground.Do(_ => ground.Scroll.currentCooldown = 2);
        var said = ground.Hear<EventSpellCast>(_ => "");
        ground.Play(TapSpell, 360);
        Assert.Equal(casts, said.Count);
    }

    /// <summary>The tutorial shortens the cooldown for its lesson on the spell, and the player may have cast it just before.</summary>
    [Fact]
    public void A_shortened_cooldown_also_ends_a_wait_that_has_begun()
    {
        using var ground = Caster("rain-of-arrows");
        ground.Play(TapSpell);
        ground.Wait(30);
        ground.Do(frame => new ChangeSpellCooldownCommand { cooldownTime = 2 }.Execute(frame, 0));
        Assert.False(ground.Scroll.IsCooldownCompleted(ground.Frame));
        ground.Wait(62);
        Assert.True(ground.Scroll.IsCooldownCompleted(ground.Frame));
    }

    /// <summary>The hero dies while the target is being searched, or some ticks after the cast. Only a leap dies with its hero.</summary>
    [Theory]
    [InlineData("rain-of-arrows", true)]
    [InlineData("jump", false)]
    [InlineData("ice-field", true)]
    [InlineData("golem", true)]
    [InlineData("fire-ball", true)]
    [InlineData("ice-bomb", true)]
    public void Death_before_the_cast_saves_the_spell_and_death_after_it_does_not_end_it(string spell, bool goesOn)
    {
        using var ground = Caster(spell);
        var hits = ground.HearHits(ground.AddStrawman(0, 5, 10_000));
        ground.Hold(TapSpell);
        ground.Kill(ground.Hero);
        ground.Hold(default);
        ground.Wait(60);
        Assert.Equal((0, true), (hits.Count, ground.Scroll.IsCooldownCompleted(ground.Frame)));

        ground.Revive();
        ground.Play(TapSpell);
        ground.Wait(8);
        ground.Kill(ground.Hero);
        var place = ground.PlaceOf(ground.Hero);
        ground.Wait(150);
        Assert.Equal((goesOn, "Dead", 0), (hits.Count > 0, ground.Layer, ground.Frame.Count<SpellEffect>()));
        ground.Revive();
        ground.Wait(30);
        Assert.Equal((place, "Hero"), (ground.PlaceOf(ground.Hero), ground.Layer));
    }

    [Fact]
    public void Each_volley_of_the_rain_is_announced_and_hits_who_is_in_the_circle_then()
    {
        using var ground = Caster("rain-of-arrows");
        var (leaver, comer) = (ground.AddStrawman(0, 5, 1000), ground.AddStrawman(9, 5, 1000));
        var volleys = ground.Hear<EventSpellDamageTick>(tick => $"{tick.delay}");
        ground.Play(TapSpell);
        ground.Wait(60);
        ground.Do(frame => (frame.Get<SimTransform>(leaver), frame.Get<SimTransform>(comer)) =
            (frame.Get<SimTransform>(comer), frame.Get<SimTransform>(leaver)));
        ground.Wait(90);
        Assert.Equal((960, 920), (ground.Health(leaver), ground.Health(comer)));
        Assert.Equal(Enumerable.Repeat("0.5", 6), volleys);
    }

    [Fact]
    public void The_leap_passes_over_enemies_and_its_landing_stuns_and_throws_them_on()
    {
        using var ground = Caster("jump");
        var (passed, struck) = (ground.AddSleeper(NpcId.Giant, 0, 2), ground.AddSleeper(NpcId.Skeleton, 0, 5));
        ground.Play(AimSpell(100));
        ground.Wait(10);
        Assert.Equal("IgnoreNpcCollision", ground.Layer);
        ground.Wait(20);
        Assert.Equal(("Hero", 6), (ground.Layer, Math.Round(ground.Walked, 1)));
        Assert.Equal((10_000, 9920, true), (ground.Health(passed), ground.Health(struck), ground.Has(struck, ModifierType.Stun)));
        Assert.True(ground.PlaceOf(struck).Z > 5, "away from the take-off point");
    }

    /// <summary>Equipment lets a Warrior leap 8 units far. The row begins 3 ahead and ends 5 ahead.</summary>
    [Fact]
    public void The_longest_leap_wakes_the_row_that_it_crosses()
    {
        using var ground = Caster("jump");
        ground.Do(_ => ground.Scroll.spellRange = 8);
        var row = ground.Add("things/wake-row", 0, 4);
        ground.Play(AimSpell(100));
        ground.Wait(30);
        Assert.Equal((8, true), (Math.Round(ground.Walked), (bool)ground.Frame.Get<NpcAggroTrigger>(row).enabled));
    }

    [Fact]
    public void A_hero_beaten_in_mid_leap_lies_on_the_ground_and_not_in_the_crate_below()
    {
        using var ground = Caster("jump");
        ground.Play(AimSpell(100));
        while (ground.Walked < 3)
            ground.Wait(1);
        var inTheAir = ground.Frame.Get<SimTransform>(ground.Hero).Position;
        var crate = inTheAir with { Y = 0, Z = inTheAir.Z + 1 };
        ground.Do(frame => frame.Get<SimTransform>(frame.Create(AssetId.Of("things/crate"))).Position = crate);
        ground.Wait(1);
        ground.Kill(ground.Hero);
        ground.Wait(1);

        var lies = ground.Frame.Get<SimTransform>(ground.Hero).Position;
        Assert.Equal((true, 0), (inTheAir.Y > 1, lies.Y));
        Assert.InRange((int)((crate.Z - lies.Z) * 10), 9, 12);
    }

    /// <summary>The crate's near face is 5.3 units ahead.</summary>
    [Theory]
    [InlineData("jump")]
    [InlineData("golem")]
    public void A_body_aimed_at_a_crate_comes_down_clear_of_it(string spell)
    {
        using var ground = Caster(spell);
        ground.Do(_ => ground.Scroll.spellRange = 6);
        ground.Add("things/crate", 0, 6);
        ground.Play(AimSpell(100));
        ground.Wait(4);
        var target = ground.Frame.Get<SpellEffect>(Assert.Single(ground.All<SpellEffect>())).targetPosition;
        Assert.InRange(ground.Rounded(target).Z, 4.9, 5);
    }

    [Fact]
    public void A_gate_that_shuts_between_release_and_take_off_stops_the_leap()
    {
        using var ground = Caster("jump");
        ground.Play(AimSpell(100));
        ground.AddBlock("BlocksAll", 0, 3, 2, Fixed.Half);
        ground.Wait(30);
        Assert.InRange(ground.PlaceOf(ground.Hero).Z, 2.1, 2.2);
    }

    [Fact]
    public void A_release_in_a_dash_is_no_leap()
    {
        using var ground = Caster("jump");
        var casts = ground.Hear<EventSpellCast>(_ => "");
        ground.Play(new InputData { skillType = SkillType.Dash, attackClicked = true });
        ground.Play(TapSpell);
        ground.Wait(30);
        Assert.Empty(casts);
    }

    [Fact]
    public void The_ice_field_slows_each_enemy_once()
    {
        using var ground = Caster("ice-field");
        var enemy = ground.AddStrawman(0, 5, 1000);
        var slows = ground.Hear<EventModifierActivated>(said => said.objectRef == enemy ? $"{said.type}" : "");
        ground.Play(TapSpell);
        ground.Wait(20);
        var modifiers = ground.Frame.Get<AllModifiersComponent>(enemy);
        Assert.Equal(35, modifiers.GetModifierValue(ground.Frame, ModifierType.IceSlow, ParameterType.SlowDown));
        ground.Wait(150);
        Assert.Equal(("IceSlow", false), (string.Concat(slows), ground.Has(enemy, ModifierType.IceSlow)));
    }

    /// <summary>12 damage a tick, and a fifth more by the hero's equipment.</summary>
    [Fact]
    public void The_ice_field_is_its_casters_blow()
    {
        using var ground = Caster("ice-field");
        ground.Do(frame => ground.Component<AllModifiersComponent>().ActivateModifier(
            frame, ModifierType.SpellDamageIncrease, 0, (ParameterType.AttackDamageIncrease, 20)));
        var sleeper = ground.AddSleeper(NpcId.Skeleton, 0, 5);
        var hits = ground.Hear<EventObjectDealDamage>(hit => $"{hit.aggressor} {hit.damageAmount.Raw / 65536.0:0.0}");
        ground.Play(TapSpell);
        ground.Wait(20);
        Assert.Equal([$"{ground.Hero} 14.4"], hits);
        Assert.True(ground.Frame.Get<Npc>(sleeper).aggroData.isAggressive);
    }

    [Fact]
    public void The_ice_bomb_freezes_until_the_next_hit()
    {
        using var ground = Caster("ice-bomb");
        var enemy = ground.AddSleeper(NpcId.Skeleton, 0, 5);
        ground.Play(TapSpell);
        ground.Wait(120);
        Assert.True(ground.Has(enemy, ModifierType.IceFreeze));
        ground.Play(Press, 3);
        Assert.False(ground.Has(enemy, ModifierType.IceFreeze));
    }

    /// <summary>The ball starts 0.8 ahead and flies 8 from there, in steps of 0.43.</summary>
    [Fact]
    public void An_aimed_fire_ball_ignores_other_targets_and_bursts_at_the_end_of_its_range()
    {
        using var ground = Caster("fire-ball");
        EntityHandle[] enemies = [ground.AddStrawman(3, 1, 100), ground.AddStrawman(2, 9, 100), ground.AddStrawman(-2, 10, 100)];
        var bursts = ground.Hear<EventProjectileExploded>(burst => $"{burst.explosionRadius}");
        ground.Play(AimSpell(30));
        ground.Wait(30);
        Assert.Equal([100, 10, 10], enemies.Select(ground.Health));
        Assert.Equal(["2.5"], bursts);
    }

    [Fact]
    public void The_landing_of_the_golem_breaks_crates_and_hurts_no_enemy()
    {
        using var ground = Caster("golem");
        var (crate, enemy) = (ground.Add("things/crate", 2, 5), ground.AddStrawman(-2, 6, 100));
        ground.Play(AimSpell(100));
        ground.Wait(5);
        Assert.Equal((false, 100), (ground.Frame.Exists(crate), ground.Health(enemy)));
        Assert.Equal(5, ground.PlaceOf(Assert.Single(ground.All<AllyNPC>())).Z);
    }

    private static PracticeGround Caster(string spell)
    {
        var ground = new PracticeGround(HeroId.Wizard);
        ground.Learn($"spells/{spell}");
        return ground;
    }
}
