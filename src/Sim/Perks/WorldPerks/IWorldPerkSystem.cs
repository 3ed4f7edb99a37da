namespace Cairnfall.Sim;

/// <summary>
/// The rule of a world perk. It holds no state, and is called only in a match that has its perk. For each moment that it needs, it also
/// implements an interface such as IWorldPerkUpdateSystem or IPerkAfterProjectileCreated.
/// </summary>
public interface IWorldPerkSystem
{
    /// <summary>Called once, when the match begins.</summary>
    void WorldPerkActivated(Frame frame) { }
}

public interface IWorldPerkPrePhysicUpdateSystem
{
    void PrePhysicsUpdate(Frame frame);
}

public interface IWorldPerkUpdateSystem
{
    void Update(Frame frame);
}

public interface IWorldPerkHeroInitialized
{
    void OnHeroInitialized(Frame frame, EntityHandle entity);
}

public interface IWorldPerkHeroRespawned
{
    void OnHeroRespawned(Frame frame, EntityHandle entity);
}

/// <summary>Called for the allies of heroes too.</summary>
public interface IWorldPerkNpcInitialized
{
    void OnNpcInitialized(Frame frame, EntityHandle entity);
}

public interface IWorldPerkAfterObjectKilled
{
    void OnObjectKilled(Frame frame, EntityHandle killedObject);
}

/// <summary>Called for every entity that is created from a template.</summary>
public interface IWorldPerkEntityMaterialized
{
    void OnEntityMaterialized(Frame frame, EntityHandle entity);
}

public interface IWorldPerkDestructibleDestroyed
{
    void OnDestructibleDestroyed(Frame frame, EntityHandle entity);
}

public interface IPerkAfterCollectibleCreated
{
    void OnCollectibleCreated(Frame frame, EntityHandle collectibleRef);
}

public interface IWorldPerkGameOver
{
    void OnGameOver(Frame frame);
}
