using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>Base of the views whose entity is the target of an arrow. The arrow is removed with the view, if not before.</summary>
public abstract class NavigationComponent<T> : SimulationView<T> where T : unmanaged, IComponent
{
    private bool isRegistered;

    protected override void Initialize(T component) { }

    protected override void UnsubscribeSimulationListeners()
    {
        base.UnsubscribeSimulationListeners();
        SimRunner.Events.Unsubscribe(this);
        Unregister();
    }

    protected void Register(NavigationTargetData target)
    {
        if (!isRegistered)
            GameplayAPI.RegisterNewNavigationTarget(EntityView!, target);
        isRegistered = true;
    }

    protected void Unregister()
    {
        if (isRegistered)
            GameplayAPI.RemoveObjectFromNavigation(EntityRef);
        isRegistered = false;
    }
}

/// <summary>Every hero but the local one has an arrow.</summary>
public sealed class HeroNavigationComponent : NavigationComponent<Hero>
{
    protected override void Initialize(Hero hero)
    {
        if (!EntityRef.IsLocalHeroEntity)
            Register(new NavigationTargetData(NavigationTargetType.Hero, KelSimulation.Frame!.Find(hero.heroConfig)!.heroId));
    }
}

/// <summary>An arrow points at a room's open exit until the local hero has passed it or was teleported to the bridge behind it.</summary>
public sealed class GateNavigationComponent : NavigationComponent<Sim.Gate>
{
    protected override void SubscribeSimulationListeners()
    {
        Listen<EventGateUnlocked>(_ => HandleUnlocked());
        SimRunner.Events.Subscribe<EventGateTraversedByHero>(this, HandleAnyGateTraversed);
    }

    private void HandleUnlocked()
    {
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<Sim.Gate>(EntityRef, out var gate) || !gate.Value.IsLockedAreaExitGate)
            return;
        Register(new NavigationTargetData(NavigationTargetType.Door));
        GameplayAPI.OnLockedAreaDoorUnlocked();
    }

    private void HandleAnyGateTraversed(EventGateTraversedByHero passage)
    {
        if (passage.heroRef.IsLocalHeroEntity
            && (passage.objectRef == EntityRef || GameplayAPI.LocalPlayerModel?.ModuleType == ModuleTypeEnum.Rune))
            Unregister();
    }
}

/// <summary>A living enemy of the room that is being fought for is a target; NpcNavigationModel chooses whose arrow shows.</summary>
public sealed class NpcNavigationComponent : NavigationComponent<LockedAreaEnemy>, IPoolObjectView
{
    public void ResetView() => TryRegister();

    protected override void SubscribeSimulationListeners()
    {
        SimRunner.Events.Subscribe<EventGateLocked>(this, _ => TryRegister());
        Listen<EventEntityBackToPool>(_ => Unregister());
    }

    protected override void HandleControlledDestruction() => Unregister();

    /// <summary>The room no longer waits for an enemy that is shut out.</summary>
    protected override void OnUpdate()
    {
        if (KelSimulation.Frame is { } frame && !IsInFight(frame))
            Unregister();
    }

    private void TryRegister()
    {
        if (KelSimulation.Frame is { } frame && IsInFight(frame)
            && frame.TryGet<LivingObject>(EntityRef, out var living) && living.Value.IsAlive)
            Register(new NavigationTargetData(NavigationTargetType.Enemy));
    }

    /// <summary>Both ids are -1 for an enemy that has left its room while no room is active.</summary>
    private bool IsInFight(Frame frame) =>
        frame.Global.activeLockedArea >= 0
        && frame.TryGet<LockedAreaEnemy>(EntityRef, out var enemy) && enemy.Value.lockedAreaId == frame.Global.activeLockedArea;
}
