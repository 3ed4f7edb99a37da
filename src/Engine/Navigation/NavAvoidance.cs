namespace Cairnfall.Engine;

/// <summary>An entity that avoids others while it walks and is avoided by them. Its size is that of its collider.</summary>
public partial struct NavAvoidanceAgent : IComponent
{
    /// <summary>The physics layer on which other agents see it.</summary>
    [ReadBy<LayerName>] public int Layer;

    /// <summary>The layers that it avoids. With 0 it neither avoids nor is avoided.</summary>
    [ReadBy<LayerMask>] public int Mask;

    /// <summary>How far it keeps from other agents, in units: figures may be wider than their colliders.</summary>
    public Fixed Room;

    /// <summary>The position in the last step, from which its velocity is derived.</summary>
    [WorldPosition] internal FixedVec3 LastPosition;
}

/// <summary>A circular obstacle that agents avoid. It follows its entity.</summary>
public partial struct NavAvoidanceObstacle : IComponent
{
    public FrameBool Active;
    public Fixed Radius;

    /// <summary>Units a second.</summary>
    public FixedVec2 Velocity;

    /// <summary>The physics layer on which walkers see it.</summary>
    [ReadBy<LayerName>] public int Layer;

    /// <summary>Agents on these layers walk through it, whatever their mask.</summary>
    [ReadBy<LayerMask>] public int IgnoredBy;
}
