namespace Cairnfall.App.Shell;

public enum ButtonState
{
    /// Nobody has set it yet: the button accepts clicks.
    Unset = -1,

    Locked,
    Inactive,
    Normal,
    Active,

    /// Calls for a click.
    Highlighted,
}
