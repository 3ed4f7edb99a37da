/*
 * Draws the sniper's aiming line on the ground in two phases. While following, each late update
 * turns and stretches the line from source to target; after `Freeze` the direction and length stay
 * put, and only width and fill change until the shot. Enabling the behaviour shows the line after
 * a short delay, and disabling it hides the line at once. `SetFollow` resets width, fill and
 * colours, so either phase starts from a thin, empty line.
 */
using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A sniper's aiming line: thin and yellow while tracking, then fixed, as wide as the shot, and filling until it fires.</summary>
public sealed class LaserView : Behaviour
{
    /// <summary>Units.</summary>
    private const float Thin = 0.2f, Overshoot = 2;

    /// <summary>In seconds.</summary>
    private const float ShowDelay = 0.2f, Widening = 0.12f;

    private static readonly Color aimColor = Color.Hex(0xFFEB04, 0.9f), attackColor = Color.Hex(0xFF5A3C, 0.5f), edge = Color.Hex(0xFFF1DC);

    private GroundMark line = null!;
    private SceneObject? source, target;
    private Tween? showTween;
    private bool isFollowing;
    private float time, duration, width;

    public void SetSourceTransform(SceneObject? transform) => source = transform;
    public void SetTarget(SceneObject? transform) => target = transform;

    public void SetFollow(bool isFollowing)
    {
        this.isFollowing = isFollowing;
        line.Width = Thin;
        line.Fill = 0;
        line.OwnMaterial.Set("_Color", isFollowing ? aimColor : attackColor);
        line.OwnMaterial.Set("_ColorB", isFollowing ? aimColor : edge);
    }

    /// <summary>Fixes the line on the shot's path. `seconds` is the time until the shot.</summary>
    public void Freeze(float seconds, Vector3 direction, float length, float width)
    {
        // This comes first because it resets the width and fill that the update then animates from
        // zero time.
        SetFollow(false);
        time = 0;
        duration = seconds;
        this.width = width;
        line.Length = length;
        Object.LookAlong(direction);
    }

    protected override void OnWake() => line = Object.Add(new GroundMark { Shape = MarkShape.Lane, Width = Thin, Enabled = false });

    protected override void OnEnabled() => showTween = Show.Tweens.After(ShowDelay, () => line.Enabled = true);

    protected override void OnDisabled()
    {
        // Without this, a line disabled within the first 0.2 seconds would still be switched on by
        // the pending delay.
        showTween?.Kill();
        line.Enabled = false;
    }

    protected override void OnLateUpdate()
    {
        if (isFollowing)
        {
            LookAtTarget();
            return;
        }
        time += Show.Clock.Delta;
        // The line reaches the shot's width in 0.12 seconds. `OutBack` passes 1 before it settles,
        // so the line is briefly wider than the shot.
        line.Width = float.Lerp(Thin, width, Eases.OutBack(Math.Min(1, time / Widening)));
        // The fill is the share of the time gone: 0.2 seconds into a wait of 0.8 it is a quarter.
        // It stays full if the shot comes late.
        line.Fill = Math.Min(1, time / duration);
    }

    private void LookAtTarget()
    {
        // Either end may be unset or already destroyed; the line then keeps its last direction and
        // length.
        if (source is not { IsDestroyed: false } || target is not { IsDestroyed: false })
            return;
        // Height is dropped so that the line lies flat. A target 3 units across and 4 ahead gives
        // a way of 5 and, with the overshoot, a line of 7.
        var way = (target.Position - source.Position) with { Y = 0 };
        Object.LookAlong(way);
        line.Length = way.Length() + Overshoot;
    }
}
