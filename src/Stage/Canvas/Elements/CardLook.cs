namespace Cairnfall.Stage;

/// A thing that can be owned: its colour is its rarity.
public sealed class CardLook : Plate
{
    public Picture Icon { get; internal set; } = null!;
    public Label Caption { get; internal set; } = null!;

    /// A bright frame around the chosen one.
    public bool IsChosen { get; set; }

    protected internal override void Draw(Brush brush, Area area)
    {
        if (IsChosen)
            brush.Panel(area.Grow(12), Radius + 12, Color.White.WithAlpha(Alpha));
        base.Draw(brush, area);
    }
}
