/*
 * Applies IceSlow for the perk's Duration to whatever the hero hits, and keeps nothing between
 * hits.
 */
namespace Cairnfall.Sim;

/// <summary>Each weapon hit of the Wizard slows its victim.</summary>
internal sealed class LaserSlowsDownPerkSystem : IHeroPerkSystem, IPerkAfterHeroHitObject
{
    public void HeroPerkActivated(Frame frame, HeldPerk perk) => SimLog.Log("HeroPerk LaserSlowDownPerk activated");

    public void OnHeroHitObject(Frame frame, HeldPerk perk, EntityHandle victimRef, DamageDetails details)
    {
        // Damage without the Weapon flag is ruled out first, before the hero is looked up.
        if (details.damageType.Has(DamageType.Weapon)
            && frame.TryGet<Hero>(perk.Hero, out var hero) && hero.Value.GetHeroId(frame) == HeroId.Wizard)
            perk.ApplyModifier(victimRef, ModifierType.IceSlow, perk[ParameterType.Duration]);
    }
}
