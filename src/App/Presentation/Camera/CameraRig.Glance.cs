using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The camera's short look at something that happens out of sight, such as a boss that wakes.
public sealed partial class CameraRig
{
    /// Seconds to get there, and to come back.
    private const float GlanceTurn = 0.45f;

    /// Units; any farther and the hero would leave the picture.
    private const float FarthestGlance = 8.5f;

    private Vector3 glanceAt;
    private double glanceFrom, glanceUntil;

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
        if (share <= 0 || way == default)
            return default;
        return way * (MathF.Min(1, FarthestGlance / way.Length()) * Eases.InOutSine(MathF.Min(1, share)));
    }
}
