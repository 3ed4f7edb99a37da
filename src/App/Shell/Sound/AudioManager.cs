using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A sound and how loud it is, 0 to 1.</summary>
public sealed record AudioClipData(SoundClip? Clip, float Volume = 1);

/// <summary>How quickly music and effects fall silent when they are switched off, in seconds.</summary>
public sealed record AudioManager(float TransitionDuration);
