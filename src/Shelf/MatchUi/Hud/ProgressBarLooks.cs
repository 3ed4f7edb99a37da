using Cairnfall.App.MatchUi;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// Changes the look of a progress bar's main layer.
public static class ProgressBarLooks
{
    extension(AnimatedProgressBar bar)
    {
        public Panel MainImage => bar.MainSlider.FillImage!;

        public void SetProgressColor(Color color) => bar.MainImage.Color = color;
        public void SetMainImageSprite(PanelLook look) => bar.MainImage.Look = look;
    }
}
