using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Delivers the stand-ins' callbacks: once, on the main thread, and never before the call has returned, since the caller may still
/// have to set up its waiting state.
internal static class Reply
{
    /// In a later frame, also while the game is paused.
    public static Tween Later(Action answer, float seconds = 0) => Show.Tweens.After(seconds, answer, unscaled: true);
}
