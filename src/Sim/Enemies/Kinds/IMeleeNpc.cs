using System.Diagnostics.CodeAnalysis;

namespace Cairnfall.Sim;

/// The component of an enemy kind that strikes in a cone.
public interface IMeleeNpc
{
    [UnscopedRef] ref MeleeCone Cone { get; }
}

/// The cone of a melee enemy's blow, tested with a fan of rays.
public partial struct MeleeCone
{
    /// In units.
    public Fixed range;

    /// The angle of the whole fan, in degrees.
    public Fixed angle;
    public int attackRaycastCount;

    /// Degrees between two neighbouring rays.
    public Fixed attackRaycastAngle;

    /// One query per ray. The first also holds the state of the blow: scheduled, filed or read.
    public ConeQueries indexes;

    /// Rays hit colliders, but the warning on the ground shows the exact cone, so the victim's position must be inside it too. A crate
    /// destroyed earlier in this tick has no transform. An Npc is hit at the edge of its body, or no ally could reach a boss.
    internal static bool Holds(Frame frame, FixedVec3 tip, FixedVec3 direction, Fixed range, Fixed angle, EntityHandle victim) =>
        frame.Has<Npc>(victim)
        || (frame.TryGet<SimTransform>(victim, out var feet) && FixedVec2.Distance(feet.Value.Position.XZ, tip.XZ) <= range
            && PhysicUtils.VerifyHitInConeSimple(frame, victim, tip.XZ, direction.XZ, angle));
}
