namespace Cairnfall.Stage;

/// Sets alpha and touch handling for its object and everything below it.
public sealed class CanvasGroup : Behaviour
{
    public float Alpha { get; set; } = 1;

    /// If false, controls still get presses (so a locked button can explain itself) but no clicks.
    public bool Interactable { get; set; } = true;

    /// If false, touches pass through to what lies below.
    public bool CatchesTouches { get; set; } = true;
}
