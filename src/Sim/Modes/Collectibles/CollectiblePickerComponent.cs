namespace Cairnfall.Sim;

public partial struct CollectiblePickerComponent : IComponent, ICharacterLifecycle
{
    public PhysicQueryIndex queryIndex;

    /// <summary>Drops the pending pick-up query.</summary>
    public void OnPermanentDeath(Frame frame, EntityHandle entity) => queryIndex = default;

    /// <summary>Drops the pending pick-up query.</summary>
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => queryIndex = default;

    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}
