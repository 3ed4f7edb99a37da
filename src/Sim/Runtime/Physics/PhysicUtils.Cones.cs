namespace Cairnfall.Sim;

public static partial class PhysicUtils
{
    /// <summary>
    /// The entities that a fan of rays reaches, each once. A ray ends at the map, at the attacker and at whatever blocks attacks; an
    /// entity behind may still be reached by another ray. The results can be read once.
    /// </summary>
    public static RentedList<EntityHandle> VerifyHitInCone(
        Frame frame, EntityHandle entityRef, Span<PhysicQueryIndex> indexes, FixedVec3 weaponPosition, int raycastCount)
    {
        var reached = frame.Rent<EntityHandle>();
        for (var i = 0; i < raycastCount; i++)
        {
            using var hits = SortHitsOverDistance(frame, weaponPosition, frame.Physics.Hits(indexes[i].VerboseRead(frame)), true);
            indexes[i].Clear();
            foreach (ref readonly var hit in hits.Items)
            {
                if (hit.IsStatic || hit.Entity == entityRef || !LayerUtils.CanAttackThroughLayer(GameLayers.Table.NameOf(hit.Layer)))
                    break;
                if (!reached.Items.Contains(hit.Entity))
                    reached.Add(hit.Entity);
            }
        }
        return reached;
    }

    /// <summary>Tests on the ground plane. The angle is that of the whole cone, in degrees.</summary>
    public static bool VerifyHitInConeSimple(
        Frame frame, EntityHandle hit, FixedVec2 coneSourcePoint, FixedVec2 coneDirection, Fixed coneAngle) =>
        frame.TryGet<SimTransform>(hit, out var transform)
        && FixedVec2.Angle(coneDirection, transform.Value.Position.XZ - coneSourcePoint) <= coneAngle / 2;
}
