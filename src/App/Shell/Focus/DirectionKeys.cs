using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Turns arrows, WASD, the D-pad and the left stick into steps: one at once, then repeated while the direction is held.</summary>
internal sealed class DirectionKeys
{
    private const double FirstRepeat = 0.4, NextRepeats = 0.12;
    private const float StickPushed = 0.5f;

    private static readonly (Vector2 Direction, Key Arrow, Key Letter, Key Cross)[] directions =
    [
        (Vector2.UnitY, Key.Up, Key.W, Key.PadUp), (-Vector2.UnitY, Key.Down, Key.S, Key.PadDown),
        (-Vector2.UnitX, Key.Left, Key.A, Key.PadLeft), (Vector2.UnitX, Key.Right, Key.D, Key.PadRight),
    ];

    private Vector2 kept, lastStick;
    private double nextStep;

    /// <summary>Zero in a frame without a step. Call it in every frame.</summary>
    public Vector2 Read(Devices devices)
    {
        var stick = Snap(devices.LeftStick);
        var fresh = stick != lastStick ? stick : Vector2.Zero;
        var isKept = stick == kept;
        lastStick = stick;
        foreach (var (direction, arrow, letter, cross) in directions)
        {
            if (devices.WentDown(arrow) || devices.WentDown(letter) || devices.WentDown(cross))
                fresh = direction;
            isKept |= direction == kept && (devices.IsDown(arrow) || devices.IsDown(letter) || devices.IsDown(cross));
        }
        if (fresh != Vector2.Zero)
            return Step(fresh, FirstRepeat);
        if (!isKept)
            Forget();
        return Show.Clock.Unscaled >= nextStep ? Step(kept, NextRepeats) : Vector2.Zero;
    }

    /// <summary>A direction that is down now must be pressed again to count.</summary>
    public void Forget() => kept = Vector2.Zero;

    private static Vector2 Snap(Vector2 stick) => stick.Length() < StickPushed ? Vector2.Zero
        : MathF.Abs(stick.X) > MathF.Abs(stick.Y) ? new(MathF.Sign(stick.X), 0) : new(0, MathF.Sign(stick.Y));

    private Vector2 Step(Vector2 direction, double untilNext)
    {
        nextStep = Show.Clock.Unscaled + untilNext;
        return kept = direction;
    }
}
