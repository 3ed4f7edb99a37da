namespace Cairnfall.App.Shell;

public enum ButtonState
{
    /// The initial state; the button accepts clicks.
    Unset = -1,

    Locked,
    Inactive,
    Normal,
    Active,

    /// Animated to draw attention.
    Highlighted,
}
