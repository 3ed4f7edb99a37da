namespace Cairnfall.Sim;

public interface ISignalModifierActivated : ISignal
{
    void ModifierActivated(Frame frame, EntityHandle entity, ModifierType modifierType);
}

public interface ISignalModifierDeactivated : ISignal
{
    void ModifierDeactivated(Frame frame, EntityHandle entity, ModifierType modifierType);
}

/// <summary>A hit was applied to a living object's health.</summary>
public interface ISignalObjectHit : ISignal
{
    void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details);
}

/// <summary>The death of a hero is temporary; every other death is permanent.</summary>
public interface ISignalLivingObjectDied : ISignal
{
    void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType);
}

/// <summary>A map object without a LivingObject was hit.</summary>
public interface ISignalEnviroMechanicReceivedDamage : ISignal
{
    void EnviroMechanicReceivedDamage(
        Frame frame, EntityHandle entity, ref EnviroMechanic enviroMechanic, Fixed damage, DamageDetails damageDetails);
}

public interface ISignalObjectHitByProjectileWeapon : ISignal
{
    void ObjectHitByProjectileWeapon(Frame frame, EntityHandle invoker, EntityHandle target, ProjectileHitDetails details);
}

/// <summary>The direction is not normalised.</summary>
public interface ISignalOnPush : ISignal
{
    void OnPush(Frame frame, EntityHandle entityRef, FixedVec3 direction);
}

public interface ISignalAOECreated : ISignal
{
    void AOECreated(Frame frame, EntityHandle invokerEntity);
}

public interface ISignalProjectileCreated : ISignal
{
    void ProjectileCreated(Frame frame, EntityHandle projectileEntity, EntityHandle invokerEntity);
}
