using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Moves its object below another when it wakes, and keeps its place in the world.</summary>
public sealed class SetParent(SceneObject parent) : Behaviour
{
    protected override void OnWake() => Object.SetParent(parent, keepWorldPlace: true);
}
