namespace Cairnfall.Sim;

/// The rule of a hero perk. One instance serves all heroes and holds no state. A rule adds an interface from this file for each moment
/// that it needs, and is called only while the perk is active.
public interface IHeroPerkSystem
{
    /// Called again when a perk that is already active rises by a level.
    void HeroPerkActivated(Frame frame, HeldPerk perk) { }
}

/// Called for living heroes only.
public interface IPerkPrePhysicUpdateSystem
{
    void PrePhysicsUpdate(Frame frame, HeldPerk perk);
}

/// Called for dead heroes too.
public interface IPerkUpdateSystem
{
    void Update(Frame frame, HeldPerk perk);
}

public interface IPerkOnDashBegin
{
    void OnDashBegin(Frame frame, HeldPerk perk);
}

public interface IPerkAfterDash
{
    void OnDashCompleted(Frame frame, HeldPerk perk);
}

/// The hero was hit, possibly for no damage.
public interface IPerkAfterObjectHitHero
{
    void OnObjectHitHero(Frame frame, HeldPerk perk, EntityHandle sourceRef, Fixed damage);
}

public interface IPerkAfterHeroHitObject
{
    void OnHeroHitObject(Frame frame, HeldPerk perk, EntityHandle victimRef, DamageDetails details);
}

/// A hit in which no hero takes part. Called whether or not any hero holds the perk.
public interface IHeroPerkAfterObjectHit
{
    void OnObjectHit(Frame frame, EntityHandle victimRef);
}

/// Kills by the hero's allies count as the hero's.
public interface IHeroPerkAfterObjectKilled
{
    void OnObjectKilledByHero(Frame frame, HeldPerk perk, EntityHandle killedObject);
}

public interface IPerkHeroKilled
{
    void OnHeroKilled(Frame frame, HeldPerk perk);
}

public interface IPerkAfterObjectHitByProjectileWeapon
{
    void ObjectHitByProjectileWeapon(Frame frame, HeldPerk perk, EntityHandle target, ProjectileHitDetails details);
}

/// Called for the projectiles of every shooter: once for each living hero that holds the perk, or once for a world perk.
public interface IPerkAfterProjectileCreated
{
    void OnProjectileCreated(Frame frame, EntityHandle projectileRef);
}

public interface IHeroPerkAfterAllyNpcKilled
{
    void OnAllyNpcKilled(Frame frame, HeldPerk perk, EntityHandle allyRef);
}
