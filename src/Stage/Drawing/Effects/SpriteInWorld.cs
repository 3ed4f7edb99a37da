namespace Cairnfall.Stage;

/// A flat sign in the world: an icon, or a rounded panel of any size. Drawn over everything that stands.
/// Takes _Color and _Alpha on top of its own colour.
public sealed class SpriteInWorld : Drawn
{
    /// None is a panel.
    public Icon? Icon { get; set; }

    /// Units. An icon takes the smaller of the two.
    public float Width { get; set; } = 1;
    public float Height { get; set; } = 1;
    public float CornerRadius { get; set; } = 0.2f;
    public Color Color { get; set; } = Color.White;

    /// Otherwise it lies as its object does, facing the object's back.
    public bool FacesCamera { get; set; } = true;
}
