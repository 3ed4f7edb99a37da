using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// A sound and how loud it is, 0 to 1.
public sealed record AudioClipData(SoundClip? Clip, float Volume = 1);

/// How quickly music and effects fall silent when they are switched off, in seconds.
public sealed record AudioManager(float TransitionDuration);
