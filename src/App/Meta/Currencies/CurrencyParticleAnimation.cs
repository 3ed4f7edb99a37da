using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta;

/// How a counter counts up after a swarm has reached it. Times are in seconds.
public sealed class CurrencyParticleAnimation : AbstractConfig
{
    public float prependInterval = 0.1f, duration = 0.5f, scaleValue = 1.1f;

    /// The flashes of the counter's size, an even number; and the share by which they weaken.
    public int scaleCount = 6;
    public float scaleFade;

    public Ease ScaleEase => Eases.Flash(scaleCount, scaleFade);
}
