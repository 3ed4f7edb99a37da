namespace Cairnfall.Stage;

/// Seconds since the show began. Scaled time stands while the application sets the scale to 0;
/// unscaled time goes on; real time also runs through stalls.
public sealed class Clock
{
    /// Short enough not to fire every timer at once after a stall, long enough to divide by.
    private const double ShortestFrame = 0.0001;
    private const double LongestFrame = 0.25;

    /// Waits that lack less than this are over: sums of fractions are never quite what they should be.
    internal const double Close = ShortestFrame;

    private double nextScale = 1;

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

    /// A new scale holds from the next frame on.
    public double Scale
    {
        get => nextScale;
        set => nextScale = Math.Max(0, value);
    }

    /// Before anything else: what is made in step 1 already belongs to the new frame.
    internal void BeginFrame() => FrameCount++;

    /// Building: the part of the time that went into new scenes. Only real time counts it,
    /// or the first animation after a loading screen would be over before anyone saw it.
    internal void Advance(double seconds, double building)
    {
        RealDelta = (float)Math.Max(0, seconds);
        Real += Math.Max(0, seconds);
        var frame = Math.Clamp(seconds - building, ShortestFrame, LongestFrame);
        UnscaledDelta = (float)frame;
        Delta = (float)(frame * nextScale);
        Unscaled += frame;
        Now += frame * nextScale;
    }
}
