/*
 * Subscribes to heroes entering and leaving mechanics, to damage on them, to map reloads and to
 * added ExplosiveObject components, on top of what AllSubSystems does for EnviroMechanic. The
 * handlers have empty bodies, so these events change no state through this class.
 */
namespace Cairnfall.Sim;

/// Runs the rule of each trap, explosive and breakable thing.
public sealed class AllEnviroMechanicsSystem : AllSubSystems<EnviroMechanic>,
    ISignalHeroTriggeredEnviroMechanicEnter, ISignalHeroTriggeredEnviroMechanicExit, ISignalEnviroMechanicReceivedDamage,
    ISignalDynamicMapReloaded, IComponentAdded<ExplosiveObject>
{
    protected override bool FilterOnAliveCharactersOnly => false;

    /// <summary>
    /// The answer is null whatever enviroMechanicId the component holds, so the base class gets no
    /// subsystem from here.
    /// </summary>
    protected override ISubSystem<EnviroMechanic>? GetSystem(Frame frame, EntityHandle entity, ref EnviroMechanic component) => null;

    public void HeroTriggeredEnviroMechanicEnter(
        Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef, ref EnviroMechanic enviroMechanic) { }

    public void HeroTriggeredEnviroMechanicExit(
        Frame frame, EntityHandle heroRef, EntityHandle enviroMechanicRef, ref EnviroMechanic enviroMechanic) { }

    public void EnviroMechanicReceivedDamage(
        Frame frame, EntityHandle entity, ref EnviroMechanic enviroMechanic, Fixed damage, DamageDetails damageDetails) { }

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) { }

    public void OnAdded(Frame frame, EntityHandle entity, ref ExplosiveObject explosive) { }
}
