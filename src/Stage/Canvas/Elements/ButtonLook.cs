namespace Cairnfall.Stage;

/// <summary>The appearance of a button. Presses, holds and clicks are handled by other behaviours.</summary>
public sealed class ButtonLook : Plate
{
    public Label Caption { get; internal set; } = null!;

    /// <summary>Stands before the caption, or alone in the middle; see Parts.AddButton.</summary>
    public Picture? Icon { get; internal set; }
}
