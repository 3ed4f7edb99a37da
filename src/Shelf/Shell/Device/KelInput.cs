using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// The global switch for pointer input. Features that share it use the locks of EventSystemModel.
public static class KelInput
{
    public static bool Enabled
    {
        get => Show.Pointers.Enabled;
        set => Show.Pointers.Enabled = value;
    }
}
