using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>The global switch for pointer input. Features that share it use the locks of EventSystemModel.</summary>
public static class KelInput
{
    public static bool Enabled
    {
        get => Show.Pointers.Enabled;
        set => Show.Pointers.Enabled = value;
    }
}
