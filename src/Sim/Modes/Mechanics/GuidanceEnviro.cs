namespace Cairnfall.Sim;

/// A way that is pointed out to heroes.
public struct GuidanceEnviro : IComponent
{
    public FixedVec2 entranceDirection;
}
