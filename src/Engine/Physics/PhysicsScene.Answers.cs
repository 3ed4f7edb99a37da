namespace Cairnfall.Engine;

internal sealed partial class PhysicsScene
{
    private const QueryFlags Entities = QueryFlags.Solids | QueryFlags.Triggers;

    private void Answer(ref PhysicsQuery query)
    {
        query.FirstHit = hitCount;
        if ((query.Flags & Entities) != 0)
        {
            var near = entities.Find(query.Area, found);
            for (var i = 0; i < near; i++)
                MeetEntity(query, found[i]);
        }
        if ((query.Flags & QueryFlags.Statics) != 0)
        {
            var near = map.Find(query.Area, found);
            for (var i = 0; i < near; i++)
            {
                var layer = map.LayerOf(found[i]);
                if ((query.Mask >> layer & 1) != 0)
                    Meet(query, map[found[i]], EntityHandle.None, layer);
            }
        }
        query.HitCount = hitCount - query.FirstHit;
    }

    private void MeetEntity(in PhysicsQuery query, int place)
    {
        // A collider removed since is zeroed, and so disabled.
        var collider = frame.At<SimCollider>(entities.SlotOf(place));
        var kind = collider.Value.IsTrigger ? QueryFlags.Triggers : QueryFlags.Solids;
        if (collider.Value.Enabled && (query.Mask >> collider.Value.Layer & 1) != 0 && (query.Flags & kind) != 0)
            Meet(query, entities[place], collider.Entity, collider.Value.Layer);
    }

    /// <summary>Hits arrive in their final order. With FirstOnly, the earlier of two equally near hits stays.</summary>
    private void Meet(in PhysicsQuery query, in Solid solid, EntityHandle entity, int layer)
    {
        if (hitCount == hits.Length)
            Array.Resize(ref hits, 2 * hits.Length);
        // PERF: the hit is written in place.
        ref var hit = ref hits[hitCount];
        if (!query.Meets(solid, ref hit))
            return;
        (hit.Entity, hit.Layer) = (entity, layer);
        if ((query.Flags & QueryFlags.FirstOnly) == 0 || hitCount == query.FirstHit)
            hitCount++;
        else if (hit.Share < hits[query.FirstHit].Share)
            hits[query.FirstHit] = hit;
    }
}
