namespace Cairnfall.App.Shell;

/// <summary>Vibration feedback.</summary>
public interface IHaptics
{
    /// <summary>While false, all calls do nothing.</summary>
    bool Enabled { get; set; }

    void Pulse(float amplitude, float frequency, float seconds);
    void LightImpact();
}

/// <summary>The local stand-in for haptics: it only counts the pulses.</summary>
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
