namespace Cairnfall.Stage;

public static class Fading
{
    /// <summary>The value one frame's step closer to `most`, or back to `least`.</summary>
    public static float Fade(this float value, bool isRising, float step, float least = 0, float most = 1)
        => Math.Clamp(value + (isRising ? step : -step), least, most);
}
