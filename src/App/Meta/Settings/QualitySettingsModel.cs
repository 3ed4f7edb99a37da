using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// How much this player lets the game draw, and how often.
public sealed class QualitySettingsModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly StartOptions startOptions = null!;

    public GraphicsQuality GraphicsQuality => playerSaveModel.SettingsData.GraphicsQuality;
    public FPSLimit FPSLimit => playerSaveModel.SettingsData.FPSLimit;

    /// Whoever asked for a quality at the start keeps it.
    public void UpdateQuality()
    {
        UpdateFPSLimit(FPSLimit);
        if (startOptions.Quality is null)
            UpdateGraphicsQuality(GraphicsQuality);
    }

    /// One frame more than the limit says, so that a screen of that rate always finds a new one.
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

/// Every match begins with what the player has set.
public sealed class UpdateQualitySettingsCommand : KelCommand
{
    [Inject] private readonly QualitySettingsModel qualitySettingsModel = null!;

    public override void Execute() => qualitySettingsModel.UpdateQuality();
}
