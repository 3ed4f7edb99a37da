using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// What the camera wants to see besides its target: for a moment something out of sight, such as a boss that wakes, and all the
/// time a boss that fights.
public sealed partial class CameraRig
{
    /// Seconds to get there, and to come back.
    private const float GlanceTurn = 0.45f;

    /// Units; any farther and the hero would leave the picture.
    private const float FarthestGlance = 8.5f;

    /// In units. A boss farther ahead than BossAhead would be hidden behind its own health bar, so the camera moves towards it.
    private const float BossAhead = 3, LargestRise = 3;

    private Vector3 glanceAt;
    private double glanceFrom, glanceUntil;

    /// The boss that has woken, until its death; null if there is none.
    public SceneObject? Boss { get; set; }

    /// Leans towards the position for so many seconds, and goes on following its target.
    public void Glance(Vector3 position, float seconds)
    {
        glanceAt = position;
        glanceFrom = Show.Clock.Now;
        glanceUntil = glanceFrom + seconds;
    }

    private Vector3 CalculateGlanceOffset(SceneObject followed)
    {
        var rise = Boss is { IsDestroyed: false, Active: true }
            ? new Vector3(0, 0, Math.Clamp(Boss.Position.Z - followed.Position.Z - BossAhead, 0, LargestRise))
            : default;
        var share = (float)Math.Min(Show.Clock.Now - glanceFrom, glanceUntil - Show.Clock.Now) / GlanceTurn;
        var way = (glanceAt - followed.Position) with { Y = 0 };
        if (share <= 0 || way == default)
            return rise;
        return Vector3.Lerp(rise, way * MathF.Min(1, FarthestGlance / way.Length()), Eases.InOutSine(MathF.Min(1, share)));
    }
}
