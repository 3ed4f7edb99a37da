using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The global switch for pointer input. Features that share it use the locks of EventSystemModel.
public static class KelInput
{
    public static bool Enabled
    {
        get => Show.Pointers.Enabled;
        set => Show.Pointers.Enabled = value;
    }
}
