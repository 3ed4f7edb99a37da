namespace Cairnfall.Stage;

/// The appearance of a button. Presses, holds and clicks are handled by other behaviours.
public sealed class ButtonLook : Plate
{
    public Label Caption { get; internal set; } = null!;

    /// Stands before the caption, or alone in the middle; see Parts.AddButton.
    public Picture? Icon { get; internal set; }
}
