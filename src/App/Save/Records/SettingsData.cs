namespace Cairnfall.App;

public sealed class SettingsData(GraphicsQuality graphicsQuality, FPSLimit fpsLimit)
{
    public GraphicsQuality GraphicsQuality { get; set; } = graphicsQuality;
    public FPSLimit FPSLimit { get; set; } = fpsLimit;
}
