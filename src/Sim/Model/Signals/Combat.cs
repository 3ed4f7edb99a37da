namespace Cairnfall.Sim;

public interface ISignalModifierActivated : ISignal
{
    void ModifierActivated(Frame frame, EntityHandle entity, ModifierType modifierType);
}

public interface ISignalModifierDeactivated : ISignal
{
    void ModifierDeactivated(Frame frame, EntityHandle entity, ModifierType modifierType);
}

/// A hit has reached health.
public interface ISignalObjectHit : ISignal
{
    void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details);
}

/// Heroes die for a while, everybody else for good.
public interface ISignalLivingObjectDied : ISignal
{
    void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType);
}

/// Something without health was hit.
public interface ISignalEnviroMechanicReceivedDamage : ISignal
{
    void EnviroMechanicReceivedDamage(
        Frame frame, EntityHandle entity, ref EnviroMechanic enviroMechanic, Fixed damage, DamageDetails damageDetails);
}

public interface ISignalObjectHitByProjectileWeapon : ISignal
{
    void ObjectHitByProjectileWeapon(Frame frame, EntityHandle invoker, EntityHandle target, ProjectileHitDetails details);
}

/// The direction is as long as the pusher made it.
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
