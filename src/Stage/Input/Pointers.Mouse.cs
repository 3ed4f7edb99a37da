using System.Numerics;

namespace Cairnfall.Stage;

/// The beginning of each frame's touches.
public sealed partial class Pointers
{
    /// Keys and sticks have been read; who steers touches with them does it now.
    public event Action? Steering;

    /// The mouse, pressed or not.
    public Touch Mouse => touches[Primary];

    /// In this frame the primary pointer went down here. The mouse only: a walking key closes no tooltip.
    public Vector2? PrimaryDown { get; private set; }

    /// What happened to the mouse since the last frame, also a press and a release between two frames.
    internal void Update(Devices devices)
    {
        PrimaryDown = null;
        var at = devices.MousePosition;
        if (Mouse.IsDown && devices.WentUp(Key.MouseLeft))
            Up(Mouse, at);
        if (devices.WentDown(Key.MouseLeft))
        {
            PrimaryDown = at;
            Down(Mouse, at);
            if (!devices.IsDown(Key.MouseLeft))
                Up(Mouse, at);
        }
        Move(Mouse, at);
        if (devices.Wheel != 0 && enabled)
            Controls.Tell<IPointerWheel, float>(Controls.Nearest<IPointerWheel>(Mouse.Over), devices.Wheel,
                static (control, notches) => control.PointerWheel(notches));
        Show.Log.Run(Steering);
    }
}
