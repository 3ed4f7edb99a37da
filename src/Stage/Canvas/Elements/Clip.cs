namespace Cairnfall.Stage;

/// Nothing below its object is drawn or touched outside its rectangle, nor outside those of the clips above.
public sealed class Clip : Behaviour
{
    /// How far content may still look out at each side, in canvas units.
    public float Margin { get; set; }
}
