using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Shows the direction of a shot that is about to leave. The arrow's head is as wide as the shot hurts.</summary>
public sealed class ArrowMarker : GroundWarning
{
    /// <summary>In units. A shot that meets a wall sooner gets no arrow.</summary>
    private const float Shortest = 0.8f;

    private Vector3 direction;
    private float from;

    protected override MarkShape Shape => MarkShape.Arrow;

    /// <summary>Creates hidden arrows below the parent, for a ring of shots.</summary>
    public static ArrowMarker[] Ring(SceneObject parent, int count)
        => [.. Enumerable.Range(0, count).Select(_ => Add<ArrowMarker>(parent))];

    /// <summary>
    /// Spreads the arrows evenly around their parent, the first one at `degrees` in the world. Lengths in units.
    /// An arrow ends at the wall that will stop its shot.
    /// </summary>
    public static void Spread(ArrowMarker[] ring, float degrees, float from, float length, float width, float seconds)
    {
        for (var i = 0; i < ring.Length; i++)
        {
            var arrow = ring[i];
            arrow.direction = Vector3.Transform(Vector3.UnitZ, Angles.Euler(0, degrees + i * 360f / ring.Length, 0));
            arrow.from = from;
            arrow.Mark.Width = width;
            arrow.Mark.Length = KelSimulation.Frame is { } frame
                ? HurtReach.UpToWall(frame, arrow.Object.Parent!.Position, arrow.direction, from + length) - from
                : length;
            if (arrow.Mark.Length >= Shortest)
                arrow.FillFor(seconds);
            else
                arrow.SetActive(false);
        }
    }

    /// <summary>The parent may turn; the shots do not turn with it.</summary>
    protected override void OnLateUpdate()
    {
        SetPosition(Object.Parent!.Position + direction * from);
        Object.LookAlong(direction);
    }
}
