namespace Cairnfall.Sim;

/// Reacts when the character that holds it dies or comes back. Heroes die for a while, everybody else for good.
public interface ICharacterLifecycle
{
    void OnPermanentDeath(Frame frame, EntityHandle entity);
    void OnTemporaryDeath(Frame frame, EntityHandle entity);
    void OnRespawn(Frame frame, EntityHandle entity);
}
