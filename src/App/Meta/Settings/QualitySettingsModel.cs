using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// Applies the player's graphics quality and frame rate limit.
public sealed class QualitySettingsModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly StartOptions startOptions = null!;

    public GraphicsQuality GraphicsQuality => playerSaveModel.SettingsData.GraphicsQuality;
    public FPSLimit FPSLimit => playerSaveModel.SettingsData.FPSLimit;

    /// A quality given in the start options overrides the saved one.
    public void UpdateQuality()
    {
        UpdateFPSLimit(FPSLimit);
        if (startOptions.Quality is null)
            UpdateGraphicsQuality(GraphicsQuality);
    }

    /// The cap is one frame above the limit, so that a display of that rate always gets a new frame.
    public static void UpdateFPSLimit(FPSLimit limit) => Show.Clock.FrameCap = limit == FPSLimit._30 ? 31 : 61;

    public static void UpdateGraphicsQuality(GraphicsQuality quality) => Show.Quality.Level = quality switch
    {
        GraphicsQuality.Low => 0,
        GraphicsQuality.Medium => 1,
        _ => 2,
    };
}

public sealed class SettingsModule_CoreContext : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<QualitySettingsModel>().Shared();
}

/// Applies the saved quality settings at the start of every match.
public sealed class UpdateQualitySettingsCommand : KelCommand
{
    [Inject] private readonly QualitySettingsModel qualitySettingsModel = null!;

    public override void Execute() => qualitySettingsModel.UpdateQuality();
}
