namespace Cairnfall.Stage;

/// Holds for its object and everything below it.
public sealed class CanvasGroup : Behaviour
{
    public float Alpha { get; set; } = 1;

    /// Off: controls still feel presses (a locked button can say why), but none is clicked.
    public bool Interactable { get; set; } = true;

    /// Off: touches go through to what lies below.
    public bool CatchesTouches { get; set; } = true;
}
