namespace Cairnfall.Sim;

/// A component that reacts when its character dies or respawns. The death of a hero is temporary; every other death is permanent.
public interface ICharacterLifecycle
{
    void OnPermanentDeath(Frame frame, EntityHandle entity);
    void OnTemporaryDeath(Frame frame, EntityHandle entity);
    void OnRespawn(Frame frame, EntityHandle entity);
}
