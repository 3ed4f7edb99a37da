namespace Cairnfall.Sim;

/// <summary>
/// The rule of a hero perk. One instance serves all heroes and holds no state. For each moment that it needs, a rule also implements an
/// interface such as IPerkUpdateSystem; it is called only while the perk is active.
/// </summary>
public interface IHeroPerkSystem
{
    /// <summary>Called again when a perk that is already active rises by a level.</summary>
    void HeroPerkActivated(Frame frame, HeldPerk perk) { }
}

/// <summary>Called for living heroes only.</summary>
public interface IPerkPrePhysicUpdateSystem
{
    void PrePhysicsUpdate(Frame frame, HeldPerk perk);
}

/// <summary>Called for dead heroes too.</summary>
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

/// <summary>The hero was hit, possibly for no damage.</summary>
public interface IPerkAfterObjectHitHero
{
    void OnObjectHitHero(Frame frame, HeldPerk perk, EntityHandle sourceRef, Fixed damage);
}

public interface IPerkAfterHeroHitObject
{
    void OnHeroHitObject(Frame frame, HeldPerk perk, EntityHandle victimRef, DamageDetails details);
}

/// <summary>A hit in which no hero takes part. Called whether or not any hero holds the perk.</summary>
public interface IHeroPerkAfterObjectHit
{
    void OnObjectHit(Frame frame, EntityHandle victimRef);
}

/// <summary>Kills by the hero's allies count as the hero's.</summary>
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

/// <summary>Called for the projectiles of every shooter: once for each living hero that holds the perk, or once for a world perk.</summary>
public interface IPerkAfterProjectileCreated
{
    void OnProjectileCreated(Frame frame, EntityHandle projectileRef);
}

public interface IHeroPerkAfterAllyNpcKilled
{
    void OnAllyNpcKilled(Frame frame, HeldPerk perk, EntityHandle allyRef);
}
