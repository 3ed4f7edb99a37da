using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>A shield that absorbs one hit completely and comes back after a cooldown. Timestamp is when it last broke.</summary>
internal sealed class NullShieldPerkSystem : IHeroPerkSystem, IPerkUpdateSystem, IPerkAfterObjectHitHero, IPerkHeroKilled
{
    private const ModifierType Shield = ModifierType.NullShieldPerk;

    public void HeroPerkActivated(Frame frame, HeldPerk perk)
    {
        perk[Timestamp] = 0;
        perk.ApplyModifier(perk.Hero, Shield, 0);
    }

    /// <summary>The hit's damage was calculated with the shield still in place.</summary>
    public void OnObjectHitHero(Frame frame, HeldPerk perk, EntityHandle sourceRef, Fixed damage)
    {
        if (!perk.HeroHasModifier(Shield))
            return;
        perk.RemoveHeroModifier(Shield);
        perk[Timestamp] = frame.Global.simulationTime;
    }

    public void Update(Frame frame, HeldPerk perk)
    {
        if (!perk.HeroHasModifier(Shield) && frame.HasNot<DeadObject>(perk.Hero)
            && frame.Global.simulationTime >= perk[Timestamp] + perk[Cooldown])
            perk.ApplyModifier(perk.Hero, Shield, 0);
    }

    public void OnHeroKilled(Frame frame, HeldPerk perk) => perk.RemoveHeroModifier(Shield);
}
