using Cairnfall.App.MatchUi;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Changes the look of a progress bar's main layer.</summary>
public static class ProgressBarLooks
{
    extension(AnimatedProgressBar bar)
    {
        public Panel MainImage => bar.MainSlider.FillImage!;

        public void SetProgressColor(Color color) => bar.MainImage.Color = color;
        public void SetMainImageSprite(PanelLook look) => bar.MainImage.Look = look;
    }
}
