using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Makes this object the sound listener while it is enabled.</summary>
public sealed class SetListenerToFollowPosition : Behaviour
{
    protected override void OnEnabled() => Show.Sound.Listener = Object;

    protected override void OnDisabled()
    {
        if (Show.Sound.Listener == Object)
            Show.Sound.Listener = null;
    }
}
