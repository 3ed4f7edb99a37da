namespace Cairnfall.Engine;

internal sealed partial class PhysicsScene
{
    private const QueryFlags Entities = QueryFlags.Solids | QueryFlags.Triggers;

    private void Answer(ref PhysicsQuery query)
    {
        query.FirstHit = hitCount;
        query.HitCount = 0;
        if ((query.Flags & Entities) != 0)
        {
            var near = entities.Find(query.Area, found);
            for (var i = 0; i < near; i++)
                MeetEntity(ref query, found[i]);
        }
        if ((query.Flags & QueryFlags.Statics) != 0)
        {
            var near = map.Find(query.Area, query.Mask, found);
            for (var i = 0; i < near; i++)
            {
                if (Meets(query, map[found[i]], out var hit))
                    Take(ref query, hit with { Layer = map.LayerOf(found[i]) });
            }
        }
        hitCount += query.HitCount;
    }

    private void MeetEntity(ref PhysicsQuery query, int place)
    {
        var collider = frame.At<SimCollider>(entities.SlotOf(place));
        var layer = collider.Value.Layer;
        var kind = collider.Value.IsTrigger ? QueryFlags.Triggers : QueryFlags.Solids;
        // A collider that is gone since is zero, and so switched off.
        if (collider.Value.Enabled && (query.Mask >> layer & 1) != 0 && (query.Flags & kind) != 0
            && Meets(query, entities[place], out var hit))
            Take(ref query, hit with { Entity = collider.Entity, Layer = layer });
    }

    private static bool Meets(in PhysicsQuery query, in Solid solid, out PhysicsHit hit)
    {
        if (query.IsOverlap)
            return Overlaps(query, solid, out hit);
        if (query.Radius > 0)
        {
            var isTouched = SweepCast.Meets(query.Way, query.Radius, solid, out var share, out var point, out var normal);
            hit = new PhysicsHit { Share = Way.ToFixed(share), Point = point.ToFixed(), Normal = normal };
            return isTouched;
        }
        var isMet = LineCast.Meets(query.Way, solid, out var line);
        hit = new PhysicsHit { Share = Way.ToFixed(line.Share), Point = query.Way.At(line.Share).ToFixed(), Normal = line.Normal };
        return isMet;
    }

    private static bool Overlaps(in PhysicsQuery query, in Solid solid, out PhysicsHit hit)
    {
        hit = default;
        if (!Overlap.Exists(query.Body, solid))
            return false;
        hit = hit with { Point = solid.Nearest(query.Body.Middle).ToFixed() };
        if ((query.Flags & QueryFlags.Details) == 0)
            return true;
        var separation = Separation.Of(query.Body, solid);
        hit = hit with { Normal = separation.Normal, Depth = Fixed.FromRaw(separation.Depth) };
        return true;
    }

    /// Hits come in their final order; when only the nearest counts, the earlier of two equals stays.
    private void Take(ref PhysicsQuery query, in PhysicsHit hit)
    {
        if ((query.Flags & QueryFlags.FirstOnly) != 0 && query.HitCount == 1)
        {
            if (hit.Share < hits[hitCount].Share)
                hits[hitCount] = hit;
            return;
        }
        if (hitCount + query.HitCount == hits.Length)
            Array.Resize(ref hits, 2 * hits.Length);
        hits[hitCount + query.HitCount++] = hit;
    }
}
