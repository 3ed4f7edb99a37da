namespace Cairnfall.App.Shell;

/// Vibration feedback.
public interface IHaptics
{
    /// While false, all calls do nothing.
    bool Enabled { get; set; }

    void Pulse(float amplitude, float frequency, float seconds);
    void LightImpact();
}

/// The local stand-in for haptics: it only counts the pulses.
public sealed class LocalHaptics : IHaptics
{
    public bool Enabled { get; set; } = true;
    public int Pulses { get; private set; }

    public void Pulse(float amplitude, float frequency, float seconds) => LightImpact();

    public void LightImpact()
    {
        if (Enabled)
            Pulses++;
    }
}
