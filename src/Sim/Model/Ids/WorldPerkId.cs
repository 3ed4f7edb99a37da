/*
 * Numbers the world perks. None, the default of a zeroed field, differs from NormalWorld, so a
 * test for one misses the other.
 */
namespace Cairnfall.Sim;

public enum WorldPerkId
{
    None = 0,
    NormalWorld = 1,
    CratesWithSkeletons = 2,
    ProjectileSpeedDecrease = 3,
    CratesLikeBarrels = 4,
    EnemiesExplodeLikeBarrels = 5,
    IncreaseEnemiesSpeed = 6,
    FragileLife = 7,
    StrongHeart = 8,
    MoreLoot = 9,
    Meteor = 10,
    ImpNpcSpawning = 11,
    HeroLink = 12,
    TimedGameplay = 13,
}
