using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// How a bar looks on one level.
public sealed record ProgressBarLook(Icon Marker, PanelLook BarImage, Color TextColor);

/// A progress bar whose marker, fill and text colour change with the level. Each of the three is optional.
public sealed class ChangeableProgressBar : Behaviour
{
    /// Must have at least one entry.
    public required ProgressBarLook[] ChangeableValues { get; init; }
    public Picture? LevelMarker { get; init; }
    public Panel? ProgressBarImage { get; init; }
    public Label? Text { get; init; }

    /// The index is clamped to the available looks.
    public void ChangeProgressBarLook(int lookIndex)
    {
        var look = ChangeableValues[Math.Clamp(lookIndex, 0, ChangeableValues.Length - 1)];
        LevelMarker?.Icon = look.Marker;
        ProgressBarImage?.Look = look.BarImage;
        Text?.Color = look.TextColor;
    }
}
