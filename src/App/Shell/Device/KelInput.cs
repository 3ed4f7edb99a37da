using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// One switch for all touches. Whoever shares it with others uses the lock of EventSystemModel.
public static class KelInput
{
    public static bool Enabled
    {
        get => Show.Pointers.Enabled;
        set => Show.Pointers.Enabled = value;
    }
}
