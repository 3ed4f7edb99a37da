using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The player hears the world from where this object stands.
public sealed class SetListenerToFollowPosition : Behaviour
{
    protected override void OnEnabled() => Show.Sound.Listener = Object;

    protected override void OnDisabled()
    {
        if (Show.Sound.Listener == Object)
            Show.Sound.Listener = null;
    }
}
