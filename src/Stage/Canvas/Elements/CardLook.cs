namespace Cairnfall.Stage;

/// <summary>The card of a collectible thing, coloured by its rarity.</summary>
public sealed class CardLook : Plate
{
    public Picture Icon { get; internal set; } = null!;
    public Label Caption { get; internal set; } = null!;

    /// <summary>Draws a bright frame around the card.</summary>
    public bool IsChosen { get; set; }

    protected internal override void Draw(Brush brush, Area area)
    {
        if (IsChosen)
            brush.Panel(area.Grow(12), Radius + 12, Color.White.WithAlpha(Alpha));
        base.Draw(brush, area);
    }
}
