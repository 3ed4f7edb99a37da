using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// How a bar looks on one level.
public sealed record ProgressBarLook(Icon Marker, PanelLook BarImage, Color TextColor);

/// A bar that looks another way on each level. It changes what it has: marker, bar, text.
public sealed class ChangeableProgressBar : Behaviour
{
    /// At least one.
    public required ProgressBarLook[] ChangeableValues { get; init; }
    public Picture? LevelMarker { get; init; }
    public Panel? ProgressBarImage { get; init; }
    public Label? Text { get; init; }

    /// Beyond the last level everything looks like the last.
    public void ChangeProgressBarLook(int lookIndex)
    {
        var look = ChangeableValues[Math.Clamp(lookIndex, 0, ChangeableValues.Length - 1)];
        LevelMarker?.Icon = look.Marker;
        ProgressBarImage?.Look = look.BarImage;
        Text?.Color = look.TextColor;
    }
}
