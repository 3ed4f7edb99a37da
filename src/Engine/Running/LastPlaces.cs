namespace Cairnfall.Engine;

/// The entities' transforms one tick before the newest, which views interpolate from.
internal sealed class LastPlaces
{
    private readonly SimTransform[] transforms = new SimTransform[SlotSet.Capacity];
    private readonly int[] versions = new int[SlotSet.Capacity];
    private AssetId map;

    public void Remember(Frame frame)
    {
        Array.Clear(versions);
        map = frame.Map;
        foreach (var standing in frame.Each<SimTransform>())
        {
            transforms[standing.Entity.Index] = standing.Value;
            versions[standing.Entity.Index] = standing.Entity.Version;
        }
    }

    /// Transforms that were remembered after a replay are on the new map already.
    public void Shift(Frame newest, FixedVec3 shift)
    {
        if (map == newest.Map)
            return;
        map = newest.Map;
        foreach (ref var transform in transforms.AsSpan())
            transform.Position += shift;
    }

    /// Null for an entity that is new or has teleported, and for all entities when the map has changed and Shift was not called.
    public SimTransform? Find(Frame newest, EntityHandle entity) => map == newest.Map && !newest.HasJumped(entity) ? Find(entity) : null;

    public SimTransform? Find(EntityHandle entity) =>
        entity.IsValid && versions[entity.Index] == entity.Version ? transforms[entity.Index] : null;
}
