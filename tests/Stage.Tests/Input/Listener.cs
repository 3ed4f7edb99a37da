namespace Cairnfall.Stage.Tests;

/// <summary>A control that records its pointer events.</summary>
public sealed class Listener(List<string> heard) : Behaviour, IPointerExit, IPointerDown, IPointerMove, IPointerUp, IPointerClick
{
    public void PointerExit(Touch touch) => Write("exit", touch);
    public void PointerDown(Touch touch) => Write("down", touch);
    public void PointerMove(Touch touch) => Write("move", touch);
    public void PointerUp(Touch touch) => Write("up", touch);
    public void PointerClick(Touch touch) => Write("click", touch);

    private void Write(string what, Touch touch) => heard.Add($"{Object.Name} {what}{(touch.IsDragging ? " dragging" : "")}");
}

/// <summary>A joystick: keeps its finger, wherever it goes.</summary>
public class Stick : Behaviour, IPointerDown, IPointerDrag, IPointerUp
{
    public bool IsPressed { get; private set; }
    public System.Numerics.Vector2 Finger { get; private set; }

    public void PointerDown(Touch touch)
    {
        IsPressed = true;
        Finger = touch.Position;
    }

    public void PointerDrag(Touch touch) => Finger = touch.Position;
    public void PointerUp(Touch touch) => IsPressed = false;
}

public sealed class WalkingStick : Stick, IDragOnly;
