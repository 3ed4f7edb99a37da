using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Gives the floating texts of one character different places while they follow each other quickly, as those of a beam do.
public struct NumberLanes
{
    /// After this many seconds without a text, the next one is in the middle again.
    private const double Pause = 0.6;

    /// Sideways and upwards, in units. The second one also clears a word that comes with a number.
    private static readonly Vector2[] lanes = [new(0, 0), new(0.9f, 0.9f), new(-1, 0.25f), new(1.05f, 0), new(-0.4f, 1.1f)];

    private double freeAt;
    private int next;

    public Vector2 Take()
    {
        var lane = Show.Clock.Unscaled < freeAt ? next : 0;
        next = (lane + 1) % lanes.Length;
        freeAt = Show.Clock.Unscaled + Pause;
        return lanes[lane];
    }
}
