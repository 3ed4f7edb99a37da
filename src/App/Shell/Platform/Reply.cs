using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>
/// Delivers the stand-ins' callbacks: once, on the main thread, and never before the call has returned, since the caller may still
/// have to set up its waiting state.
/// </summary>
internal static class Reply
{
    /// <summary>In a later frame, also while the game is paused.</summary>
    public static Tween Later(Action answer, float seconds = 0) => Show.Tweens.After(seconds, answer, unscaled: true);
}
