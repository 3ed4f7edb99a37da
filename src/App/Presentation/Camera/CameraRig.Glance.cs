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
    private float rise;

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
        var share = (float)Math.Min(Show.Clock.Now - glanceFrom, glanceUntil - Show.Clock.Now) / GlanceTurn;
        var way = (glanceAt - followed.Position) with { Y = 0 };
        var atBoss = new Vector3(0, 0, RiseToBoss(followed));
        if (share <= 0 || way == default)
            return atBoss;
        return Vector3.Lerp(atBoss, way * MathF.Min(1, FarthestGlance / way.Length()), Eases.InOutSine(MathF.Min(1, share)));
    }

    /// Glides, like the lean: all at once, it could take the camera's goal beyond TeleportDistance when a boss falls during a dash.
    private float RiseToBoss(SceneObject followed)
    {
        var wanted = Boss is { IsDestroyed: false, Active: true }
            ? Math.Clamp(Boss.Position.Z - followed.Position.Z - BossAhead, 0, LargestRise)
            : 0;
        return rise = float.Lerp(rise, wanted, Step(DynamicLerpSpeed));
    }
}
