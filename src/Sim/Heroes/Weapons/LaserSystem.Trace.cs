namespace Cairnfall.Sim;

// The beam's way. Each segment is three parallel lines: the middle and both edges.
public sealed partial class LaserSystem
{
    /// <summary>Traces the beam for the views in every working tick, and damages what it crosses when damage is due.</summary>
    private static void DealDamage(Frame frame, in WeaponComponent weapon, ref Laser laser, Fixed damage, bool isSpecialUsed)
    {
        if (!frame.TryGet<SimTransform>(weapon.owner, out var hero))
            return;
        frame.JexResolveList(laser.laserBeams).Clear();
        laser.wallHitsCount = 0;
        laser.actualLaserLength = isSpecialUsed ? laser.specialRange : weapon.basicAttack.range;
        using var victims = frame.Rent<EntityHandle>();
        CheckLaserHits(
            frame, ref laser, victims, weapon.GetWeaponPosition(frame, hero.Value, null), laser.rotation.Normalized,
            isSpecialUsed ? laser.specialWidth : laser.laserWidth);
        if (!isSpecialUsed && !laser.tickDamage)
            return;
        laser.tickDamage = false;
        laser.specialUsed = isSpecialUsed;
        ApplyDamage(frame, weapon, laser, victims.Items, hero.Value.Position, damage);
    }

    /// <summary>The attack hits each victim once, however many lines crossed it.</summary>
    private static void ApplyDamage(
        Frame frame, in WeaponComponent weapon, in Laser laser, ReadOnlySpan<EntityHandle> victims, FixedVec3 source, Fixed damage)
    {
        OnWeaponCast(frame, laser.rotation, weapon, isSpecial: false);
        var type = DamageType.Character | DamageType.Range | DamageType.Weapon;
        new Attack(weapon.owner, damage, laser.specialUsed ? type.Special() : type)
            .TryAddMultipleElementals(frame)
            .AddMultipleTargets(victims)
            .AddAttackSourcePosition(source)
            .Perform(frame);
    }

    /// <summary>
    /// Traces one segment, then its reflection. The segment ends where the last blocked line ends; the first line that is
    /// reflected decides alone.
    /// </summary>
    private static void CheckLaserHits(
        Frame frame, ref Laser laser, RentedList<EntityHandle> victims, FixedVec3 start, FixedVec3 direction, Fixed width)
    {
        var reach = direction * laser.actualLaserLength;
        var edge = FixedVec3.Cross(direction, FixedVec3.Up).Normalized * (width / 2);
        var beam = new LaserBeam { startPoint = start, endPoint = start + reach };
        FixedVec3? mirror = null;
        foreach (var origin in (ReadOnlySpan<FixedVec3>)[start, start + edge, start - edge])
        {
            if (CastLine(frame, victims, origin, reach) is not { } obstacle || IsBesideWall(start, origin, obstacle))
                continue;
            beam.endPoint = obstacle.Point;
            if (!CheckIfCanBeReflected(frame, laser, obstacle))
                continue;
            mirror = obstacle.Normal;
            break;
        }
        frame.JexResolveList(laser.laserBeams).Add(beam);
        if (mirror is not { } normal)
            return;

        // An edge's hit point may be farther from the start than the beam is long.
        laser.actualLaserLength = Fixed.Max(0, laser.actualLaserLength - FixedVec3.Distance(start, beam.endPoint));
        laser.wallHitsCount++;
        CheckLaserHits(frame, ref laser, victims, beam.endPoint, Reflect(direction, normal), width);
    }

    /// <summary>Adds the entities up to the first obstacle, a destructible one too, to the victims. Null when the line is free.</summary>
    private static PhysicsHit? CastLine(Frame frame, RentedList<EntityHandle> victims, FixedVec3 from, FixedVec3 reach)
    {
        using var hits = PhysicUtils.SortHitsOverDistance(
            frame, from, frame.Physics.Line(from, from + reach, LayerUtils.GetLaserHitMask(frame)), true);
        foreach (var hit in hits)
        {
            if (!hit.IsStatic)
                victims.Add(hit.Entity);
            if (hit.IsStatic || IsMirror(frame, hit))
                return hit;
        }
        return null;
    }

    /// <summary>An edge that begins inside an obstacle belongs to a hero who hugs a wall. It does not end the beam.</summary>
    private static bool IsBesideWall(FixedVec3 start, FixedVec3 origin, in PhysicsHit obstacle) =>
        origin != start && obstacle.Point == origin;

    private static bool IsMirror(Frame frame, in PhysicsHit hit) =>
        LayerUtils.IsLayerIncludedInMask(frame, hit.Layer, LayerUtils.GetLaserReflectMask(frame));

    private static bool CheckIfCanBeReflected(Frame frame, in Laser laser, in PhysicsHit obstacle) =>
        laser.wallHitsCount < laser.reflectedBeamsCount && IsMirror(frame, obstacle);

    /// <summary>Mirrors the direction in the ground plane: a reflection flies level.</summary>
    private static FixedVec3 Reflect(FixedVec3 direction, FixedVec3 normal)
    {
        var incoming = direction.XZ.Normalized;
        var outward = normal.XZ.Normalized;
        return (incoming - outward * (2 * FixedVec2.Dot(incoming, outward))).OnGround;
    }
}
