using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Shows the direction of a shot that is about to leave. The arrow's head is as wide as the shot hurts.
public sealed class ArrowMarker : GroundWarning
{
    private Vector3 direction;
    private float from;

    protected override MarkShape Shape => MarkShape.Arrow;

    /// Hidden arrows below the parent, for a ring of shots.
    public static ArrowMarker[] Ring(SceneObject parent, int count)
        => [.. Enumerable.Range(0, count).Select(_ => Add<ArrowMarker>(parent))];

    /// Spreads the arrows evenly around their parent, the first one at `degrees` in the world. Lengths in units.
    public static void Spread(ArrowMarker[] ring, float degrees, float from, float length, float width, float seconds)
    {
        for (var i = 0; i < ring.Length; i++)
        {
            var arrow = ring[i];
            arrow.direction = Vector3.Transform(Vector3.UnitZ, Angles.Euler(0, degrees + i * 360f / ring.Length, 0));
            arrow.from = from;
            arrow.FillFor(seconds);
            arrow.Mark.Length = length;
            arrow.Mark.Width = width;
        }
    }

    /// The parent may turn; the shots do not turn with it.
    protected override void OnLateUpdate()
    {
        SetPosition(Object.Parent!.Position + direction * from);
        Object.LookAlong(direction);
    }
}
