namespace Cairnfall.Stage;

/// <summary>Sets alpha and touch handling for its object and everything below it.</summary>
public sealed class CanvasGroup : Behaviour
{
    public float Alpha { get; set; } = 1;

    /// <summary>If false, controls still get presses (so a locked button can explain itself) but no clicks.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>If false, touches pass through to what lies below.</summary>
    public bool CatchesTouches { get; set; } = true;
}
