namespace Cairnfall.Stage;

/// <summary>Clips the drawing and the touches of its children to its rectangle; nested clips intersect.</summary>
public sealed class Clip : Behaviour
{
    /// <summary>How far content may extend beyond each side, in canvas units.</summary>
    public float Margin { get; set; }
}
