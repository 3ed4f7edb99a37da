namespace Cairnfall.Stage;

/// Clips the drawing and the touches of its children to its rectangle; nested clips intersect.
public sealed class Clip : Behaviour
{
    /// How far content may extend beyond each side, in canvas units.
    public float Margin { get; set; }
}
