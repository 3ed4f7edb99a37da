using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

public enum GraphicsQuality { None, Low, Medium, High }

public enum FPSLimit { None, _30, _60 }

/// Guesses graphics settings from the hardware and lowers them when the frame rate is too low.
public static class DeviceChecker
{
    /// More megabytes of memory than this give 60 frames a second, and at least this many processors high quality.
    private const int MemoryFor60 = 2100, ProcessorsForHigh = 3;

    public static (GraphicsQuality Quality, FPSLimit Limit) GetApproxQualityForTheDevice()
    {
        var device = Show.Device;
        Show.Log.Info($"processorCount: {device.Processors}");
        Show.Log.Info($"systemMemorySize: {device.MemoryMegabytes}");

        // The lowest quality always comes with 30 frames; the settings lock the limit there.
        if (!device.HasGraphicsCard)
            return (GraphicsQuality.Low, FPSLimit._30);
        var quality = device.Processors >= ProcessorsForHigh ? GraphicsQuality.High : GraphicsQuality.Medium;
        return (quality, device.MemoryMegabytes > MemoryFor60 ? FPSLimit._60 : FPSLimit._30);
    }

    /// Lowers quality or limit if the average frame rate is too low; returns whether it did.
    public static bool ShouldQualityChangeFromAverageFrameTime(float averageFps, ref GraphicsQuality quality, ref FPSLimit limit)
    {
        if (limit == FPSLimit.None)
            return false;
        var isFast = limit == FPSLimit._60;
        var missing = (isFast ? 60 : 30) - averageFps;
        if (missing < 2)
            return false;
        var steps = missing < (isFast ? 6 : 4) ? 1 : (int)GraphicsQuality.High;
        quality = (GraphicsQuality)Math.Max((int)GraphicsQuality.Low, (int)quality - steps);
        if (isFast && missing >= 4)
            limit = FPSLimit._30;
        return true;
    }
}
