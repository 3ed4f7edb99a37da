using Cairnfall.Engine;

namespace Cairnfall.Shelf;

/// An enemy and how far away it is. No rule uses it.
public struct AiEnemy
{
    public Fixed distance;
    public EntityHandle entity;
}
