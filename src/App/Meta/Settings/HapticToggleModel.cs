using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// The player's switch for vibration.
public sealed class HapticToggleModel
{
    [Inject] private readonly IHaptics haptics = null!;

    private readonly BoolPP hapticEnabled = new("KelSDK.Audio.HapticEnabled", defaultValue: true);

    public bool HapticEnabled => hapticEnabled;

    public void Init() => haptics.Enabled = HapticEnabled;

    public void ToggleHaptic() => SetHaptic(!HapticEnabled);

    public void SetHaptic(bool enabled)
    {
        hapticEnabled.Value = enabled;
        haptics.Enabled = enabled;
    }
}

/// The web pages that the settings lead to. A button without an address is left out.
public sealed class WebPagesConfig : AbstractConfig
{
    public string helpAddress = "", privacyAddress = "";
}
