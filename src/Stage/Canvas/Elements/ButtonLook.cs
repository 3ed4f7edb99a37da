namespace Cairnfall.Stage;

/// How a button looks. What a press, a hold or a click means, its listeners decide.
public sealed class ButtonLook : Plate
{
    public Label Caption { get; internal set; } = null!;

    /// Stands before the caption, or alone in the middle; see Parts.AddButton.
    public Picture? Icon { get; internal set; }
}
