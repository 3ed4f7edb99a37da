namespace Cairnfall.Sim;

/// <summary>Turns plain crates and health crates into powder crates. They still drop their contents.</summary>
internal sealed class CratesExplodeLikeBarrelsPerkSystem : IWorldPerkSystem, IWorldPerkEntityMaterialized
{
    public void WorldPerkActivated(Frame frame) => SimLog.Log("Activating : CratesExplodeLikeBarrelsPerkSystem ");

    /// <summary>Adding ExplosiveObject arms the crate by the rule of its mechanic id, so the id has to change first.</summary>
    public void OnEntityMaterialized(Frame frame, EntityHandle entity)
    {
        if (!frame.TryGet<EnviroMechanic>(entity, out var mechanic) || !frame.TryGet<DestructibleObject>(entity, out var crate)
            || crate.Value.id is not (DestructibleId.BasicCrate or DestructibleId.HealthCrate))
            return;
        mechanic.Value.enviroMechanicId = EnviroMechanicId.ExplosiveCrate;
        frame.Set(entity, new ExplosiveObject());
    }
}
