namespace Cairnfall.Engine;

/// Finds who touches whom on layers that notice each other, in the order of the reports: by slot, then by the other's slot.
internal sealed class ContactFinder(Frame frame, EntityColliders entities)
{
    private readonly ContactPair[] pairs = new ContactPair[ContactPairs.Capacity];
    private int count;
    private int layersOfSolids;

    public ReadOnlySpan<ContactPair> Find(MapColliders map, int[] found)
    {
        count = layersOfSolids = 0;
        for (var i = 0; i < entities.Count; i++)
        {
            var collider = ColliderAt(i).Value;
            if (collider.Enabled && !collider.IsTrigger)
                layersOfSolids |= 1 << collider.Layer;
        }
        for (var i = 0; i < entities.Count; i++)
            FindOthers(i, map, found);
        return pairs.AsSpan(0, count);
    }

    private void FindOthers(int place, MapColliders map, int[] found)
    {
        var own = ColliderAt(place);
        var meeting = frame.Match.Layers.Meeting(own.Value.Layer);
        if (!own.Value.Enabled || meeting == 0)
            return;
        if (own.Value.IsTrigger)
            FindMapLayers(own.Entity, entities[place], meeting, map, found);
        if ((meeting & layersOfSolids) == 0)
            return;
        var near = entities.Find(entities[place].Bounds, found);
        for (var i = 0; i < near; i++)
        {
            var other = ColliderAt(found[i]);
            // Triggers never see triggers, and a solid leaves the report to the trigger.
            if (found[i] != place && other.Value.Enabled && !other.Value.IsTrigger && (meeting >> other.Value.Layer & 1) != 0
                && Overlap.Exists(entities[place], entities[found[i]]))
                Add(own.Value.IsTrigger ? ContactPair.WithTrigger(own.Entity, other.Entity) : ContactPair.OfSolids(own.Entity, other.Entity));
        }
    }

    /// One pair for each layer, however many pieces of the map on it are touched.
    private void FindMapLayers(EntityHandle trigger, in Solid body, int meeting, MapColliders map, int[] found)
    {
        var touched = 0;
        var near = map.Find(body.Bounds, meeting, found);
        for (var i = 0; i < near; i++)
        {
            if (Overlap.Exists(body, map[found[i]]))
                touched |= 1 << map.LayerOf(found[i]);
        }
        for (var layer = 0; layer < PhysicsLayers.Capacity; layer++)
        {
            if ((touched >> layer & 1) != 0)
                Add(ContactPair.WithMap(trigger, layer));
        }
    }

    private void Add(ContactPair pair)
    {
        if (count < pairs.Length)
            pairs[count++] = pair;
        else
            Log.Error($"More than {pairs.Length} contacts in tick {frame.Number}: one is not reported.");
    }

    private Ref<SimCollider> ColliderAt(int place) => frame.At<SimCollider>(entities.SlotOf(place));
}
