namespace Cairnfall.Stage;

/// <summary>
/// Behaviours that handle touches implement the interfaces in this file; all on one object are called, in the order of adding.
/// Within a frame each touch sends exit, down, move, drag, up, click.
/// </summary>
public interface IPointerExit
{
    void PointerExit(Touch touch);
}

/// <summary>A behaviour that handles down, up or click can be the pressed control.</summary>
public interface IPressable;

public interface IPointerDown : IPressable
{
    void PointerDown(Touch touch);
}

public interface IPointerMove
{
    void PointerMove(Touch touch);
}

/// <summary>Follows a touch that was pressed here, wherever it goes, once it counts as a drag.</summary>
public interface IPointerDrag
{
    void PointerDrag(Touch touch);
}

/// <summary>
/// A control that does nothing until it is dragged, such as a joystick: even the click that brings the window to the front may press it.
/// </summary>
public interface IDragOnly : IPressable, IPointerDrag;

/// <summary>Comes once for every press, before the click if there is one.</summary>
public interface IPointerUp : IPressable
{
    void PointerUp(Touch touch);
}

/// <summary>Released over the control that was pressed, also after a drag.</summary>
public interface IPointerClick : IPressable
{
    void PointerClick(Touch touch);
}

/// <summary>The wheel was turned over this control: notches, up is positive.</summary>
public interface IPointerWheel
{
    void PointerWheel(float notches);
}
