namespace Cairnfall.Stage;

/// Behaviours that handle touches implement the interfaces in this file; all on one object are called, in the order of adding.
/// Within a frame each touch sends exit, down, move, drag, up, click.
public interface IPointerExit
{
    /// The touch has left this control.
    void PointerExit(Touch touch);
}

/// A behaviour that handles down, up or click can be the pressed control.
public interface IPressable;

public interface IPointerDown : IPressable
{
    void PointerDown(Touch touch);
}

public interface IPointerMove
{
    void PointerMove(Touch touch);
}

/// Follows a touch that was pressed here, wherever it goes, once it counts as a drag.
public interface IPointerDrag
{
    void PointerDrag(Touch touch);
}

/// A control that does nothing until it is dragged, such as a joystick for walking: even the click that brings the window to the front may
/// press it.
public interface IDragOnly : IPressable, IPointerDrag;

/// Comes once for every press, before the click if there is one.
public interface IPointerUp : IPressable
{
    void PointerUp(Touch touch);
}

/// Released over the control that was pressed, also after a drag.
public interface IPointerClick : IPressable
{
    void PointerClick(Touch touch);
}

/// The wheel was turned over this control: notches, up is positive.
public interface IPointerWheel
{
    void PointerWheel(float notches);
}
