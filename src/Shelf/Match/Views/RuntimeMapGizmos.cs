using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// A designer's marker for logging the colliders of the merged map. The running game does not read it.
public sealed class RuntimeMapGizmos : Behaviour
{
    public bool logInfoAboutColliders, logged;
}
