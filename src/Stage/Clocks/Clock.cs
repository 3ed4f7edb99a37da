namespace Cairnfall.Stage;

/// Seconds since the show began. Scaled time stops while Scale is 0; unscaled time goes on; real time also counts stalls.
public sealed class Clock
{
    /// Limits of a frame's delta: long enough to divide by, short enough not to fire every timer at once after a stall.
    private const double ShortestFrame = 0.0001;
    private const double LongestFrame = 0.25;

    /// The tolerance of waits, for rounding errors in sums of deltas.
    internal const double Close = ShortestFrame;

    private double nextScale = 1;
    private double rested;

    public double Now { get; private set; }
    public double Unscaled { get; private set; }
    public double Real { get; private set; }

    /// Seconds between this frame and the last one.
    public float Delta { get; private set; }
    public float UnscaledDelta { get; private set; }
    public float RealDelta { get; private set; }

    public long FrameCount { get; private set; }

    /// Frames a second at most; 0 is no limit.
    public int FrameCap { get; set; } = 60;

    /// A new scale applies from the next frame on.
    public double Scale
    {
        get => nextScale;
        set => nextScale = Math.Max(0, value);
    }

    /// For a minimised game, which stands still: of these seconds only Real takes notice.
    public void Rest(double seconds) => rested += seconds;

    /// Called before scenes are loaded, so that tweens and waits that begin there belong to the new frame.
    internal void BeginFrame() => FrameCount++;

    /// `building` is the time spent on building scenes. Only real time counts it; otherwise the first animation after a loading
    /// screen would be over before it was seen.
    internal void Advance(double seconds, double building)
    {
        var awake = Math.Max(0, seconds - rested);
        rested = 0;
        RealDelta = (float)awake;
        Real += Math.Max(0, seconds);
        var frame = Math.Clamp(awake - building, ShortestFrame, LongestFrame);
        UnscaledDelta = (float)frame;
        Delta = (float)(frame * nextScale);
        Unscaled += frame;
        Now += frame * nextScale;
    }
}
