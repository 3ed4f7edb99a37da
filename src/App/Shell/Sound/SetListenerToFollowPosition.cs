using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Makes this object the sound listener while it is enabled.
public sealed class SetListenerToFollowPosition : Behaviour
{
    protected override void OnEnabled() => Show.Sound.Listener = Object;

    protected override void OnDisabled()
    {
        if (Show.Sound.Listener == Object)
            Show.Sound.Listener = null;
    }
}
