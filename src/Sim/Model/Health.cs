namespace Cairnfall.Sim;

/// Something that can be hurt and die.
public partial struct LivingObject : IComponent
{
    public EntityHandle owner;

    /// SetCurrentHealth writes it and keeps the DeadObject tag in step.
    public Fixed _currentHealth;

    /// At creation, before perks.
    public Fixed baseMaxHealth;
    public Fixed _maxHealth;

    /// The physics layer to come back to after a temporary death.
    public int originalLayer;
    public FrameBool canBeRespawned;
}

/// Lies on everybody without health, and on what waits in a pool.
public partial struct DeadObject : IComponent;

/// This one is to be killed with its locked area.
public partial struct DeathMark : IComponent
{
    public int lockedAreaId;
}

/// In front of health: it takes damage first, and while any is left its owner cannot be stunned, frozen or set on fire.
public partial struct Armor : IComponent
{
    public EntityHandle owner;
    public Fixed armorValue;
    public Fixed maxArmor;
    public Timer durationTimer;
}

/// Stands where a hero fell in company and fills up until the hero is back.
public partial struct RespawnComponent : IComponent
{
    public EntityHandle objectToRespawn;

    /// Other heroes within it speed the point up.
    public Fixed radius;

    /// Seconds that it takes alone.
    public Fixed respawnDuration;

    /// From 0 to 1.
    public Fixed progress;
    public int closeHeroesCount;
    public FrameBool isCompleted;

    /// Of the maximum, 0 to 100.
    public Fixed respawnHealthPercent;
}

/// Reacts when the character that holds it dies or comes back. Heroes die for a while, everybody else for good.
public interface ICharacterLifecycle
{
    void OnPermanentDeath(Frame frame, EntityHandle entity);
    void OnTemporaryDeath(Frame frame, EntityHandle entity);
    void OnRespawn(Frame frame, EntityHandle entity);
}
