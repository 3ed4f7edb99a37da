using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Shows those perks of a hero that need more than an event: the wave's range, the helpers' places, the kind of a hit.</summary>
public sealed class HeroPerksView : SimulationView<HeroPerksComponent>
{
    private CharacterEffectsController Effects => field ??= Object.GetFirstBelow<CharacterEffectsController>()!;

    /// <summary>Whether the hero's perk has softened this hit of a trap.</summary>
    public static bool IsTrapResisted(EventObjectDealDamage hit) => hit.details.damageType.Has(DamageType.EnviroMechanic)
        && KelSimulation.Frame is { } frame && frame.TryGet<HeroPerksComponent>(hit.objectRef, out var perks)
        && perks.Value.IsPerkActive(frame, HeroPerkId.TrapResistance);

    protected override void Initialize(HeroPerksComponent component) { }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventWaveAfterDamage>(ShowWave);
        Listen<EventPerkEffectEvent>(ShowSharedHit);
        Listen<EventObjectDealDamage>(ShowResistedTrap);
    }

    private void ShowWave(EventWaveAfterDamage wave)
    {
        if (KelSimulation.Frame?.GetHeroPerkConfig(HeroPerkId.WaveAfterDamage) is { } perk)
            Effects.WaveAfterDamage(perk.parameters.At(0)[ParameterType.Range].ToStage());
    }

    private void ShowSharedHit(EventPerkEffectEvent effect)
    {
        if (effect.heroPerkId != HeroPerkId.LivingShield || KelSimulation.Frame is not { } frame)
            return;
        foreach (var ally in frame.FilterAlive<AllyNPC>())
        {
            if (ally.Value.owner == EntityRef && ally.Value.countToSpawnCap)
                Effects.HitShared(frame.Get<SimTransform>(ally.Entity).Position.ToStage());
        }
    }

    private void ShowResistedTrap(EventObjectDealDamage hit)
    {
        if (IsTrapResisted(hit))
            Effects.TrapResisted();
    }
}
