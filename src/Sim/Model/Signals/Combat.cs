namespace Cairnfall.Sim;

public interface ISignalModifierActivated : ISignal
{
    void ModifierActivated(Frame frame, EntityHandle entity, ModifierType modifierType);
}

public interface ISignalModifierDeactivated : ISignal
{
    void ModifierDeactivated(Frame frame, EntityHandle entity, ModifierType modifierType);
}

/// A hit was applied to a living object's health.
public interface ISignalObjectHit : ISignal
{
    void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details);
}

/// The death of a hero is temporary; every other death is permanent.
public interface ISignalLivingObjectDied : ISignal
{
    void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType);
}

/// A map object without a LivingObject was hit.
public interface ISignalEnviroMechanicReceivedDamage : ISignal
{
    void EnviroMechanicReceivedDamage(
        Frame frame, EntityHandle entity, ref EnviroMechanic enviroMechanic, Fixed damage, DamageDetails damageDetails);
}

public interface ISignalObjectHitByProjectileWeapon : ISignal
{
    void ObjectHitByProjectileWeapon(Frame frame, EntityHandle invoker, EntityHandle target, ProjectileHitDetails details);
}

/// The direction is not normalised.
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
