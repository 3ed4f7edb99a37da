using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>A designer's marker for logging the colliders of the merged map. The running game does not read it.</summary>
public sealed class RuntimeMapGizmos : Behaviour
{
    public bool logInfoAboutColliders, logged;
}
