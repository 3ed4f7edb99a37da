/*
 * Answers the destruction of a plain crate with a new skeleton in the same place.
 * AllWorldPerksSystem calls it only while this perk is in force, and all it needs is read from the
 * crate's components.
 */
namespace Cairnfall.Sim;

/// <summary>A skeleton steps out of every plain crate that breaks.</summary>
internal sealed class CratesWithSkeletonsPerkSystem : IWorldPerkSystem, IWorldPerkDestructibleDestroyed
{
    public void WorldPerkActivated(Frame frame) => SimLog.Log("Activating : CratesWithSkeletonsPerkSystem ");

    public void OnDestructibleDestroyed(Frame frame, EntityHandle entity)
    {
        // Health crates and other destructibles have a different id and end here. The transform is
        // needed as well, since it gives the skeleton its place.
        if (!frame.TryGet<DestructibleObject>(entity, out var crate) || crate.Value.id != DestructibleId.BasicCrate
            || !frame.TryGet<SimTransform>(entity, out var place))
            return;
        // The skeleton starts out aggressive.
        var awake = new AggroData { aggroTriggerId = 1, isAggressive = true };
        // It takes over the crate's position and rotation. The CrateNpc mark is added once
        // CreateNpc has returned, so code that runs during the creation does not see it yet.
        frame.Set(NpcFactory.CreateNpc(frame, NpcId.Skeleton, false, place.Value.Position, place.Value.Rotation, awake), new CrateNpc());
    }
}
