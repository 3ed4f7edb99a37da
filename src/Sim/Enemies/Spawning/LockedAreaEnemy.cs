namespace Cairnfall.Sim;

public partial struct LockedAreaEnemy : ICharacterLifecycle
{
    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) { }
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => frame.Remove<LockedAreaEnemy>(entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}
