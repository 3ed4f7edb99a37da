namespace Cairnfall.App.Presentation;

public enum CommonVFXType
{
    Death = 0,
    Damage = 1,
    NpcSpawn = 2,
    AttackWarning = 3,
    Champion = 4,
    HeroRespawn = 5,
    CrateDestroyed = 6,
    HealthOrbCollected = 7,
    CoinCollected = 8,
    EnergyOrbCollected = 9,
    HeroPerkPickUp = 10,
    BarrelExplosion = 11,
    FrogBossExplosion = 12,
    Teleport = 13,
    ShamanMinionSpawn = 14,
    LaserHit = 15,
    FireballExplosion = 16,
    HeroResurrect = 17,
    ElectricArc = 18,
    ElectricDamage = 19,
    FireDamage = 20,
    EquipmentOrbCollected = 21,
    NpcInstantSpawn = 22,
    CorpseExplosion = 23,
    AllyNpcTeleport = 24,
    TreantTeleport = 25,
    TreantRootShow = 26,
    Splash = 27,
}

public enum PerkVFXType
{
    MaxHealthChanged = 0,
    EnemyExploded = 1,
    LifeSteal = 2,
    DamageReturned = 3,
    StackingShield = 4,
    BreakShieldStack = 5,
    WaveAfterDamage = 6,
    HitShared = 7,
    TrapResisted = 8,
}
