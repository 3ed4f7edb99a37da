using Cairnfall.App.Shell;

namespace Cairnfall.App.Save;

public sealed class SettingsData(GraphicsQuality graphicsQuality, FPSLimit fpsLimit)
{
    public GraphicsQuality GraphicsQuality { get; set; } = graphicsQuality;
    public FPSLimit FPSLimit { get; set; } = fpsLimit;
}
