namespace Cairnfall.Sim;

/// Puts the walkable ground of the loaded modules together.
public sealed class NavMeshValidationSystem : TickSystem
{
    public override void Update(Frame frame) { }
}
