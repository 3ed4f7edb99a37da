using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

// What the camera wants to see besides its target: for a moment something out of sight, such as a boss that wakes, and all the
// time the enemies around the target.
public sealed partial class CameraRig
{
    /// <summary>Seconds that the camera takes to lean to a glance, and again to come back.</summary>
    private const float GlanceTurn = 0.45f;

    /// <summary>Units; any farther and the hero would leave the picture.</summary>
    private const float FarthestGlance = 8.5f;

    /// <summary>In units. Enemies within this distance of the target count, the nearer the more.</summary>
    private const float FightRadius = 16;

    /// <summary>In units: the farthest that the camera moves towards a fight, to either side, back and ahead.</summary>
    private static readonly Vector3 nearCorner = new(-2, 0, -2.5f), farCorner = new(2, 0, 2.5f);

    /// <summary>Lerp rate per second. Slow, because the middle of a fight jumps whenever an enemy dies or appears.</summary>
    private const float FightLerpSpeed = 1.2f;

    private Vector3 glanceAt;
    private double glanceFrom, glanceUntil;
    private Vector3 fight;

    /// <summary>The camera leans towards the position for `seconds`, and goes on following its target.</summary>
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
            return fight;
        return Vector3.Lerp(fight, way * MathF.Min(1, FarthestGlance / way.Length()), Eases.InOutSine(MathF.Min(1, share)));
    }

    /// <summary>Moves the lean gradually: a jump, when a boss dies during a dash, could take the goal beyond TeleportDistance.</summary>
    private void LeanToFight(SceneObject followed)
    {
        var (middle, weight) = (Vector3.Zero, 1f);
        if (KelSimulation.Frame is { } frame)
        {
            foreach (var (entity, _, transform) in frame.FilterAlive<Npc, SimTransform>())
            {
                if (frame.Has<AllyNPC>(entity))
                    continue;
                var way = (transform.Value.Position.ToStage() - followed.Position) with { Y = 0 };
                var nearness = MathF.Max(0, 1 - way.Length() / FightRadius);
                middle += nearness * way;
                weight += nearness;
            }
        }
        fight = Vector3.Lerp(fight, Vector3.Clamp(middle / weight, nearCorner, farCorner), Step(FightLerpSpeed));
    }
}
