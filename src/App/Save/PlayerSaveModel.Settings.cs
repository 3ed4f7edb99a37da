using Cairnfall.App.Shell;

namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    /// <summary>Until the player chooses, a guess from the hardware. The guess is stored with the next change.</summary>
    public SettingsData SettingsData => save is null ? Guess() : save.SettingsData ??= Guess();

    public void SaveGraphicsQuality(GraphicsQuality quality) => Change(_ => SettingsData.GraphicsQuality = quality);
    public void SaveFPSLimit(FPSLimit limit) => Change(_ => SettingsData.FPSLimit = limit);

    private static SettingsData Guess()
    {
        var (quality, limit) = DeviceChecker.GetApproxQualityForTheDevice();
        return new SettingsData(quality, limit);
    }
}
