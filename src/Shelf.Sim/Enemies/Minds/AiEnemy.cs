using Cairnfall.Engine;

namespace Cairnfall.Shelf;

/// <summary>No rule uses it.</summary>
public struct AiEnemy
{
    public Fixed distance;
    public EntityHandle entity;
}
