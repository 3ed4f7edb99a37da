namespace Cairnfall.App.Shell;

/// What the player feels in the hand.
public interface IHaptics
{
    /// Off: everything below does nothing.
    bool Enabled { get; set; }

    void Pulse(float amplitude, float frequency, float seconds);
    void LightImpact();
}

/// Nothing shakes here; it is counted.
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
