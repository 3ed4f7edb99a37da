using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// A sniper's aiming line: thin and yellow while it tracks its target, then fixed, as wide as the shot, and filling until it fires.
public sealed class LaserView : Behaviour
{
    // Units.
    private const float Thin = 0.2f, Overshoot = 2;

    /// In seconds.
    private const float ShowDelay = 0.2f, Widening = 0.12f;

    private static readonly Color aimColor = Color.Hex(0xFFEB04, 0.9f), attackColor = Color.Hex(0xFF5A3C, 0.5f), edge = Color.Hex(0xFFF1DC);

    private GroundMark line = null!;
    private Tween? showTween;
    private bool isFollowing;
    private float time, duration, width;

    public SceneObject? Source { get; set; }
    public SceneObject? Target { get; set; }

    public void Follow()
    {
        isFollowing = true;
        line.Width = Thin;
        Paint(aimColor, aimColor);
    }

    /// Fixes the line on the shot's path. `seconds` is the time until the shot.
    public void Freeze(float seconds, Vector3 direction, float length, float width)
    {
        isFollowing = false;
        time = 0;
        duration = seconds;
        this.width = width;
        line.Length = length;
        Object.LookAlong(direction);
        Paint(attackColor, edge);
    }

    protected override void OnWake() => line = Object.Add(new GroundMark { Shape = MarkShape.Lane, Width = Thin, Enabled = false });

    protected override void OnEnabled() => showTween = Show.Tweens.After(ShowDelay, () => line.Enabled = true, unscaled: true);

    protected override void OnDisabled()
    {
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
        line.Width = float.Lerp(Thin, width, Eases.OutBack(Math.Min(1, time / Widening)));
        line.Fill = Math.Min(1, time / duration);
    }

    private void LookAtTarget()
    {
        if (Source is not { IsDestroyed: false } || Target is not { IsDestroyed: false })
            return;
        var way = (Target.Position - Source.Position) with { Y = 0 };
        Object.LookAlong(way);
        line.Length = way.Length() + Overshoot;
    }

    private void Paint(Color inside, Color rim)
    {
        line.Fill = 0;
        line.OwnMaterial.Set("_Color", inside);
        line.OwnMaterial.Set("_ColorB", rim);
    }
}
