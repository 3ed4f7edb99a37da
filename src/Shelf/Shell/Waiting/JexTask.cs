using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class JexTask
{
    /// <summary>Truncates to whole milliseconds. An infinite delay ends only when it is cancelled.</summary>
    public static Task Delay(float seconds, bool ignoreTimeScale = false, CancellationTokenSource? source = null)
        => Show.Tasks.Delay((int)Math.Min(seconds * 1000.0, int.MaxValue), ignoreTimeScale, source?.Token ?? CancellationToken.None);
}
