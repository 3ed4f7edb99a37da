namespace Cairnfall.Sim;

public struct CollectiblePickerComponent : IComponent, ICharacterLifecycle
{
    public PhysicQueryIndex queryIndex;

    /// What it reached for is forgotten.
    public void OnPermanentDeath(Frame frame, EntityHandle entity) => queryIndex = default;
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => queryIndex = default;
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}
