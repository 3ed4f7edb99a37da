namespace Cairnfall.Stage;

/// <summary>
/// A sprite in the world: an icon, or a rounded panel of any size. Drawn over all geometry. Takes _Color and _Alpha on top of its colour.
/// </summary>
public sealed class SpriteInWorld : Drawn
{
    /// <summary>Null draws a panel.</summary>
    public Icon? Icon { get; set; }

    /// <summary>In units. An icon takes the smaller of width and height.</summary>
    public float Width { get; set; } = 1;

    /// <summary>In units. An icon takes the smaller of width and height.</summary>
    public float Height { get; set; } = 1;

    public float CornerRadius { get; set; } = 0.2f;
    public Color Color { get; set; } = Color.White;

    /// <summary>If false, it uses its object's rotation and faces the object's back.</summary>
    public bool FacesCamera { get; set; } = true;
}
