namespace Cairnfall.Sim;

/// <summary>A component that reacts to its character's death or respawn. Only the death of a hero is temporary.</summary>
public interface ICharacterLifecycle
{
    void OnPermanentDeath(Frame frame, EntityHandle entity);
    void OnTemporaryDeath(Frame frame, EntityHandle entity);
    void OnRespawn(Frame frame, EntityHandle entity);
}
