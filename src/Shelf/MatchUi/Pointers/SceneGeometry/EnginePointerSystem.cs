using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>
/// Geometry for aim pointers that measure the stage's colliders. The game's own pointers take their shapes from skill parameters and never
/// call this; the gallery's page "pointers" does.
/// </summary>
public static partial class EnginePointerSystem
{
    // In units.
    public const float MAGNET_LENGTH = 1, WEAPON_HEIGHT = 1.25f, MIN_POINTER_HEIGHT = 0.1f;
    private const float MagnetBlindRadius = 0.35f;

    private static readonly string[] magnetLayers = ["Destructible", "NPC"];

    /// <summary>Degrees about the up axis by which joystick vectors are turned.</summary>
    public static float RotationShift
    {
        get => PerShow<Shift>.Current.Degrees;
        set => PerShow<Shift>.Current.Degrees = value;
    }

    public static Vector3 GetJoystickEngineVector(Vector3 vector) => Turn(vector, RotationShift);

    public static FixedVec2 GetJoystickSimulationVector(Vector3 vector, bool addCameraRotation)
    {
        var turned = addCameraRotation ? GetJoystickEngineVector(vector) : vector;
        return new FixedVec2(Fixed.FromStage(turned.X), Fixed.FromStage(turned.Z));
    }

    /// <summary>Signed degrees from the turned vector to forward.</summary>
    public static Fixed ConvertDirectionToAngle(Vector3 vector) => Fixed.FromStage(-YawOf(GetJoystickEngineVector(vector)));

    /// <summary>The direction as the match sees it after the input word has rounded its angle to a byte.</summary>
    public static Vector3 CompressDirection(Vector3 direction)
    {
        var angle = InputSerializer.FromAngle(InputSerializer.ToAngle(Fixed.FromStage(YawOf(direction))), 0);
        return Turn(Vector3.UnitZ, angle.ToStage()) * direction.Length();
    }

    /// <summary>Bends the direction to the target ahead that lies nearest to its line, if that is nearer than MAGNET_LENGTH.</summary>
    public static Vector3 MagnetDirection(Vector3 position, Vector3 direction, float range)
    {
        var targets = Colliders.InSphere(position, range, magnetLayers).ToList();
        if (targets.Count == 0)
            return direction;
        var ahead = Vector3.Normalize(direction);
        var (best, bestDistance) = (direction, MAGNET_LENGTH);
        foreach (var toTarget in targets.Select(target => target.Center - position))
        {
            var along = Vector3.Dot(toTarget, ahead);
            var beside = ((toTarget - ahead * along) with { Y = 0 }).Length();
            if (toTarget.Length() > MagnetBlindRadius && along > 0 && beside < bestDistance)
                (best, bestDistance) = (toTarget, beside);
        }
        return Vector3.Normalize(best);
    }

    /// <summary>Makes the mesh a fan from the object to the hit points, in the object's space.</summary>
    public static void DrawFieldOfView(IReadOnlyList<Vector3> hitPoints, SceneObject apex, Shape mesh, float range)
    {
        if (hitPoints.Count < 2 || !Matrix4x4.Invert(apex.World, out var toLocal))
            return;
        Vertex[] vertices =
        [
            .. hitPoints.Append(apex.Position).Reverse().Select(point => new Vertex
            {
                Position = Vector3.Transform(point, toLocal),
                Normal = Vector3.UnitY,
                Soft = Vector3.UnitY,
                Color = uint.MaxValue,
                Picture = new Vector2(0, Vector3.Distance(point, apex.Position) / range),
            }),
        ];
        // The rim runs against the clock here, and the stage shows only triangles that run with it.
        var triangles = Enumerable.Range(0, hitPoints.Count - 1).SelectMany(i => (ushort[])[0, (ushort)(i + 2), (ushort)(i + 1)]);
        mesh.Changed(vertices, [.. triangles]);
    }

    private static Vector3 Turn(Vector3 vector, float degrees) => Vector3.Transform(vector, Angles.Euler(0, degrees, 0));

    private static float YawOf(Vector3 direction) => Angles.Degrees(MathF.Atan2(direction.X, direction.Z));

    private sealed class Shift
    {
        public float Degrees { get; set; }
    }
}
