namespace Cairnfall.Engine;

/// Where everybody stood one tick before the newest: there are more pictures than ticks, and they show what lies between.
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

    /// Null for who is new or has jumped, and for everybody when the map was set back.
    public SimTransform? Find(Frame newest, EntityHandle entity) =>
        entity.IsValid && versions[entity.Index] == entity.Version && map == newest.Map && !newest.HasJumped(entity)
            ? transforms[entity.Index]
            : null;
}
