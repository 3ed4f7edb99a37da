using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public sealed record ProgressBarLook(Icon Marker, PanelLook BarImage, Color TextColor);

/// <summary>A progress bar whose marker, fill and text colour change with the level. Each of the three is optional.</summary>
public sealed class ChangeableProgressBar : Behaviour
{
    /// <summary>Must have at least one entry.</summary>
    public required ProgressBarLook[] ChangeableValues { get; init; }
    public Picture? LevelMarker { get; init; }
    public Panel? ProgressBarImage { get; init; }
    public Label? Text { get; init; }

    /// <summary>The index is clamped to the available looks.</summary>
    public void ChangeProgressBarLook(int lookIndex)
    {
        var look = ChangeableValues[Math.Clamp(lookIndex, 0, ChangeableValues.Length - 1)];
        LevelMarker?.Icon = look.Marker;
        ProgressBarImage?.Look = look.BarImage;
        Text?.Color = look.TextColor;
    }
}
