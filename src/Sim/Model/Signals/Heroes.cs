namespace Cairnfall.Sim;

/// <summary>Listeners get a copy of the Hero component.</summary>
public interface ISignalHeroInitialized : ISignal
{
    void HeroInitialized(Frame frame, EntityHandle entity, Hero hero);
}

public interface ISignalHeroKilled : ISignal
{
    void HeroKilled(Frame frame, EntityHandle heroRef);
}

public interface ISignalHeroRespawned : ISignal
{
    void HeroRespawned(Frame frame, EntityHandle heroRef);
}

/// <summary>A hero was brought into the room of the others.</summary>
public interface ISignalHeroForcedTeleport : ISignal
{
    void HeroForcedTeleport(Frame frame, EntityHandle owner, FixedVec3 position, EntityHandle gateEntityRef);
}

public interface ISignalForceRespawnHero : ISignal
{
    void ForceRespawnHero(Frame frame, EntityHandle entityRef);
}

public interface ISignalAllyNpcDiedSignal : ISignal
{
    void AllyNpcDiedSignal(Frame frame, EntityHandle owner, EntityHandle killer, EntityHandle allyRef);
}

/// <summary>The owner is the weapon's own entity.</summary>
public interface ISignalWeaponCreated : ISignal
{
    void WeaponCreated(Frame frame, EntityHandle owner);
}

/// <summary>The owner is the scroll's own entity.</summary>
public interface ISignalSpellScrollCreated : ISignal
{
    void SpellScrollCreated(Frame frame, EntityHandle owner);
}

public interface ISignalSpellEffectCreated : ISignal
{
    void SpellEffectCreated(Frame frame, EntityHandle spellEntity, EntityHandle invokerEntity);
}

/// <summary>The owner is the dash's own entity.</summary>
public interface ISignalDashAbilityAdded : ISignal
{
    void DashAbilityAdded(Frame frame, EntityHandle owner);
}

public interface ISignalDashEffectCreated : ISignal
{
    void DashEffectCreated(Frame frame, EntityHandle effectRef, ref DashAbility dashAbility);
}

public interface ISignalDashBegin : ISignal
{
    void DashBegin(Frame frame, EntityHandle owner);
}

public interface ISignalDashFinished : ISignal
{
    void DashFinished(Frame frame, EntityHandle owner);
}
