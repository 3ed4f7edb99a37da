using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// <summary>How a counter counts up after a swarm has reached it. Times are in seconds.</summary>
public sealed class CurrencyParticleAnimation : AbstractConfig
{
    public float prependInterval = 0.1f, duration = 0.5f, scaleValue = 1.1f;

    /// <summary>How many times the counter grows or shrinks; even, so that it ends at its own size.</summary>
    public int scaleCount = 6;

    /// <summary>The share by which the changes of size weaken until the last.</summary>
    public float scaleFade;

    public Ease ScaleEase => Eases.Flash(scaleCount, scaleFade);
}
