namespace Cairnfall.Sim;

/// A marker on the map that shows heroes the way.
public struct GuidanceEnviro : IComponent
{
    public FixedVec2 entranceDirection;
}
