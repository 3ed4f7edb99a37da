using System.Diagnostics.CodeAnalysis;

namespace Cairnfall.Sim;

/// <summary>The component of an enemy kind that strikes in a cone.</summary>
public interface IMeleeNpc
{
    [UnscopedRef] ref MeleeCone Cone { get; }
}

/// <summary>The cone of a melee enemy's blow, tested with a fan of rays.</summary>
public partial struct MeleeCone
{
    /// <summary>In units.</summary>
    public Fixed range;

    /// <summary>The angle of the whole fan, in degrees.</summary>
    public Fixed angle;
    public int attackRaycastCount;

    /// <summary>Degrees between two neighbouring rays.</summary>
    public Fixed attackRaycastAngle;

    /// <summary>One query per ray. The first also holds the state of the blow: scheduled, filed or read.</summary>
    public ConeQueries indexes;

    /// <summary>
    /// Rays hit colliders, but the warning on the ground shows the exact cone, so the victim's position must be inside it too. A crate
    /// destroyed earlier in this tick has no transform. An Npc is hit at the edge of its body, or no ally could reach a boss.
    /// </summary>
    internal static bool Holds(Frame frame, FixedVec3 tip, FixedVec3 direction, Fixed range, Fixed angle, EntityHandle victim) =>
        frame.Has<Npc>(victim)
        || (frame.TryGet<SimTransform>(victim, out var feet) && FixedVec2.Distance(feet.Value.Position.XZ, tip.XZ) <= range
            && PhysicUtils.VerifyHitInConeSimple(frame, victim, tip.XZ, direction.XZ, angle));
}
