/*
 * Holds the server's demands on the application, which are maintenance modes and a minimum
 * version, and decides whether the running version meets them. IsSupportedVersion passes the
 * device's version and the minimum to AppVersionUtils, which compares them part by part.
 */
using System.Globalization;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public record struct MaintenanceModeData(bool IsSoftMode, bool IsHardMode)
{
    public readonly bool IsMaintenanceActive => IsSoftMode || IsHardMode;
}

/// <summary>What the server demands of the application.</summary>
public sealed class AppServerConfig : RealtimeData
{
    public MaintenanceModeData MaintenanceMode { get; set; }

    /// <summary>"major.minor.patch".</summary>
    public string? MinSupportedAppVersion { get; set; }

    /// <summary>
    /// A missing minimum gives false, because the comparison refuses empty text.
    /// </summary>
    public bool IsSupportedVersion() => IsSupportedVersion(MinSupportedAppVersion);

    public static bool IsSupportedVersion(string? minimum) => AppVersionUtils.GreaterThanOrEqual(Show.Device.Version, minimum);
}

/// <summary>Compares versions of the form "major.minor.patch" by their numbers.</summary>
public static class AppVersionUtils
{
    private const int PartCount = 3;

    /// <summary>
    /// The plain negation, so versions that cannot be compared give true here.
    /// </summary>
    public static bool SmallerThan(string? left, string? right) => !GreaterThanOrEqual(left, right);

    /// <summary>False, with an error in the log, when a version cannot be read as far as the comparison needs it.</summary>
    public static bool GreaterThanOrEqual(string? left, string? right)
    {
        if (string.IsNullOrEmpty(left) || string.IsNullOrEmpty(right))
            return Refuse("Version cannot be null!");
        var (leftParts, rightParts) = (left.Split('.'), right.Split('.'));
        if (leftParts.Length != PartCount && rightParts.Length != PartCount)
            return Refuse($"Version cannot have different number count than {PartCount}");
        try
        {
            // The parts are read lazily up to the first difference. "1.10.0" against "1.9.5" gives
            // 0, then 10 against 9, so true. "1.2" against "1.3.0" is decided at the second part,
            // but against "1.2.0" the missing third part is refused. Equal versions leave 0, which
            // is true.
            return Enumerable.Range(0, PartCount).Select(at => Number(leftParts, at).CompareTo(Number(rightParts, at)))
                .FirstOrDefault(order => order != 0) >= 0;
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            return Refuse($"Exception during parsing app version element.\n{exception}");
        }
    }

    /// <summary>
    /// A missing part becomes empty text, on which int.Parse throws the FormatException that the
    /// caller catches.
    /// </summary>
    private static int Number(string[] parts, int at) => int.Parse(parts.ElementAtOrDefault(at) ?? "", CultureInfo.InvariantCulture);

    private static bool Refuse(string error)
    {
        AppLog.LogError(error);
        return false;
    }
}
