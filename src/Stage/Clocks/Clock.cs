namespace Cairnfall.Stage;

/// <summary>Seconds since the show began. Scaled time stops at Scale 0; unscaled time goes on; real time also counts stalls.</summary>
public sealed class Clock
{
    /// <summary>Limits of a frame's delta: long enough to divide by, short enough not to fire every timer at once after a stall.</summary>
    private const double ShortestFrame = 0.0001, LongestFrame = 0.25;

    /// <summary>The tolerance of waits, for rounding errors in sums of deltas.</summary>
    internal const double Close = ShortestFrame;

    private double nextScale = 1;
    private double rested;

    public double Now { get; private set; }
    public double Unscaled { get; private set; }
    public double Real { get; private set; }

    /// <summary>Seconds of scaled time between this frame and the last one.</summary>
    public float Delta { get; private set; }

    /// <summary>Seconds of unscaled time between this frame and the last one.</summary>
    public float UnscaledDelta { get; private set; }

    /// <summary>Seconds of real time between this frame and the last one, without those for which a minimised game stood still.</summary>
    public float RealDelta { get; private set; }

    public long FrameCount { get; private set; }

    /// <summary>Frames a second at most; 0 is no limit.</summary>
    public int FrameCap { get; set; } = 60;

    /// <summary>A new scale applies from the next frame on.</summary>
    public double Scale
    {
        get => nextScale;
        set => nextScale = Math.Max(0, value);
    }

    /// <summary>Takes the seconds for which a minimised game stood still: only Real counts them.</summary>
    public void Rest(double seconds) => rested += seconds;

    /// <summary>Called before scenes are loaded, so that tweens and waits that begin there belong to the new frame.</summary>
    internal void BeginFrame() => FrameCount++;

    /// <summary>
    /// `building` is the time spent on building scenes. Only real time counts it; otherwise the first animation after a loading
    /// screen would be over before it was seen.
    /// </summary>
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
