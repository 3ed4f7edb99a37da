using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// <summary>Finds the touching pairs of colliders on layers that meet, in report order: by slot, then by the other's slot.</summary>
internal sealed class ContactFinder(Frame frame, EntityColliders entities)
{
    private readonly List<ContactPair> pairs = [];

    public ReadOnlySpan<ContactPair> Find(MapColliders map, int[] found)
    {
        pairs.Clear();
        for (var i = 0; i < entities.Count; i++)
        {
            var own = ColliderAt(i);
            var meeting = frame.Match.Layers.Meeting(own.Value.Layer);
            if (!own.Value.Enabled || meeting == 0)
                continue;
            if (own.Value.IsTrigger)
                FindMapLayers(own.Entity, entities[i], meeting, map, found);
            if ((meeting & entities.LayersOfSolids) != 0)
                FindSolids(i, own, meeting, found);
        }
        return CollectionsMarshal.AsSpan(pairs);
    }

    /// <summary>Two triggers make no pair; a trigger and a solid make one, with the trigger first.</summary>
    private void FindSolids(int place, Ref<SimCollider> own, int meeting, int[] found)
    {
        var near = entities.Find(entities[place].Bounds, found);
        for (var i = 0; i < near; i++)
        {
            var other = ColliderAt(found[i]);
            if (found[i] != place && other.Value.Enabled && !other.Value.IsTrigger && (meeting >> other.Value.Layer & 1) != 0
                && Bodies.Overlap(entities[place], entities[found[i]]))
                pairs.Add(own.Value.IsTrigger
                    ? ContactPair.WithTrigger(own.Entity, other.Entity)
                    : ContactPair.OfSolids(own.Entity, other.Entity));
        }
    }

    /// <summary>One pair for each layer, however many pieces of the map on it are touched.</summary>
    private void FindMapLayers(EntityHandle trigger, in Solid body, int meeting, MapColliders map, int[] found)
    {
        var touched = 0;
        var near = map.Find(body.Bounds, found);
        for (var i = 0; i < near; i++)
        {
            var layer = 1 << map.LayerOf(found[i]);
            if ((meeting & layer) != 0 && Bodies.Overlap(body, map[found[i]]))
                touched |= layer;
        }
        for (var layer = 0; touched != 0; layer++, touched >>>= 1)
        {
            if ((touched & 1) != 0)
                pairs.Add(ContactPair.WithMap(trigger, layer));
        }
    }

    private Ref<SimCollider> ColliderAt(int place) => frame.At<SimCollider>(entities.SlotOf(place));
}
