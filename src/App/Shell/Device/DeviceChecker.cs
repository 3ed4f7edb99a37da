using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

public enum GraphicsQuality { None, Low, Medium, High }

public enum FPSLimit { None, _30, _60 }

/// <summary>Guesses graphics settings from the hardware and lowers them when the frame rate is too low.</summary>
public static class DeviceChecker
{
    /// <summary>Devices with more megabytes of memory run at 60 fps, those with at least this many processors in high quality.</summary>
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

    /// <summary>Lowers quality or limit if the average frame rate is too low; returns whether it did.</summary>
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
