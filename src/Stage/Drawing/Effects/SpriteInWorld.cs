namespace Cairnfall.Stage;

/// A sprite in the world: an icon, or a rounded panel of any size. Drawn over all geometry.
/// Takes _Color and _Alpha on top of its own colour.
public sealed class SpriteInWorld : Drawn
{
    /// Null draws a panel.
    public Icon? Icon { get; set; }

    /// The size in units. An icon takes the smaller of the two.
    public float Width { get; set; } = 1;
    public float Height { get; set; } = 1;
    public float CornerRadius { get; set; } = 0.2f;
    public Color Color { get; set; } = Color.White;

    /// If false, it uses its object's rotation and faces the object's back.
    public bool FacesCamera { get; set; } = true;
}
