namespace Cairnfall.Engine;

/// <summary>The entities' transforms one tick before the newest, which views interpolate from.</summary>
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

    /// <summary>Shifts the transforms along with the map. Those remembered after a replay are on the new map already.</summary>
    public void Shift(Frame newest, FixedVec3 shift)
    {
        if (map == newest.Map)
            return;
        map = newest.Map;
        foreach (ref var transform in transforms.AsSpan())
            transform.Position += shift;
    }

    /// <summary>Null for an entity that is new or has teleported, and for all if the map has changed and Shift was not called.</summary>
    public SimTransform? Find(Frame newest, EntityHandle entity) => map == newest.Map && !newest.HasJumped(entity) ? Find(entity) : null;

    public SimTransform? Find(EntityHandle entity) =>
        entity.IsValid && versions[entity.Index] == entity.Version ? transforms[entity.Index] : null;
}
