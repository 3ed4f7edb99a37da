namespace Cairnfall.App.Shell;

public enum ButtonState
{
    /// <summary>The initial state; the button accepts clicks.</summary>
    Unset = -1,

    Locked,
    Inactive,
    Normal,
    Active,

    /// <summary>Animated to draw attention.</summary>
    Highlighted,
}
