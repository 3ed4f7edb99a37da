using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// How stand-ins answer: once, on the main thread, and never before the call has returned.
/// Whoever asks may still have to announce that it waits.
internal static class Reply
{
    /// In a later frame, also while the game is paused.
    public static Tween Later(Action answer, float seconds = 0) => Show.Tweens.After(seconds, answer, unscaled: true);
}
