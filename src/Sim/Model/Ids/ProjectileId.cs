/*
 * Tells the projectile kinds apart; each has a component of the same name.
 */
namespace Cairnfall.Sim;

public enum ProjectileId { None = 0, UniversalProjectile = 1, BallisticProjectile = 2, ExplodingProjectile = 3 }
