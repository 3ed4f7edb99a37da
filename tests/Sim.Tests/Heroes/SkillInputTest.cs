namespace Cairnfall.Sim.Tests;

public class SkillInputTest
{
    /// <summary>The button is held for two ticks and released. The input word names one skill, and only that one answers.</summary>
    [Theory]
    [InlineData(SkillType.Weapon, false, false, "WeaponCast")]
    [InlineData(SkillType.Weapon, true, false, "")]
    [InlineData(SkillType.Dash, false, false, "DashCast")]
    [InlineData(SkillType.Dash, false, true, "")]
    [InlineData(SkillType.Dash, true, false, "")]
    [InlineData(SkillType.Spell, false, false, "SpellCast")]
    [InlineData(SkillType.Spell, false, true, "")]
    [InlineData(SkillType.Spell, true, false, "SpellCast")]
    public void A_press_reaches_the_skill_that_it_names(SkillType skill, bool isStunned, bool isCancelled, string answer)
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        if (isStunned)
            ground.Do(frame => frame.Get<AllModifiersComponent>(ground.Hero).ActivateModifier(frame, ModifierType.Stun, 5));
        var casts =
            ground.Hear<SimEvent>(said => said is EventWeaponCast or EventDashCast or EventSpellCast ? said.GetType().Name[5..] : "");
        ground.Play(new InputData { skillType = skill, attackPressed = true }, 2);
        Assert.DoesNotContain(casts, cast => cast is "DashCast" or "SpellCast");
        ground.Play(new InputData { skillType = skill, attackCancelled = isCancelled }, 3);
        Assert.Equal(answer, string.Concat(casts));
        Assert.Equal(
            skill != SkillType.Dash, ground.Component<AllModifiersComponent>().IsModifierActive(ground.Frame, ModifierType.AimSlowDown));
    }

    /// <summary>A press counts for 0.25 seconds, and the bow needs 0.56 to be ready again.</summary>
    [Theory]
    [InlineData(8, 1)]
    [InlineData(12, 2)]
    public void A_press_a_little_too_early_counts_when_the_bow_is_ready(int ticksLater, int shots)
    {
        using var ground = new PracticeGround(HeroId.Hunter);
        var casts = ground.Hear<EventWeaponCast>(_ => "shot");
        ground.Play(PracticeGround.Press);
        ground.Wait(ticksLater);
        ground.Play(PracticeGround.Press);
        ground.Wait(20);
        Assert.Equal(shots, casts.Count);
    }
}
