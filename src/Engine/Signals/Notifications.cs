namespace Cairnfall.Engine;

// What the engine itself tells the systems: same road, same order as signals.

public interface IPlayerDataSet
{
    void OnPlayerDataSet(Frame frame, PlayerSlot player);
}

/// At once, with the complete value. A value that is replaced is removed first.
public interface IComponentAdded<T> where T : unmanaged, IComponent
{
    void OnAdded(Frame frame, EntityHandle entity, ref T component);
}

/// While the component can still be read. Here collections are freed.
public interface IComponentRemoved<T> where T : unmanaged, IComponent
{
    void OnRemoved(Frame frame, EntityHandle entity, ref T component);
}

/// After the last component of an entity that was made from a template.
public interface ITemplateMaterialized
{
    void OnTemplateMaterialized(Frame frame, EntityHandle entity, AssetId template);
}

public interface ITriggerEnter
{
    void OnTriggerEnter(Frame frame, in Contact contact);
}

public interface ITriggerStay
{
    void OnTriggerStay(Frame frame, in Contact contact);
}

public interface ITriggerExit
{
    void OnTriggerExit(Frame frame, in Contact contact);
}

public interface ICollisionEnter
{
    void OnCollisionEnter(Frame frame, in Contact contact);
}

/// The direction in which an agent with an active path wants to go, at most 1 long. Zero once when it stops.
public interface INavigationMove
{
    void OnAgentMove(Frame frame, EntityHandle entity, FixedVec2 direction);
}

public interface IWaypointReached
{
    void OnWaypointReached(Frame frame, EntityHandle entity, FixedVec3 waypoint, WaypointFlags flags, ref bool resetAgent);
}

public interface IPathSearchFailed
{
    void OnPathSearchFailed(Frame frame, EntityHandle entity, ref bool resetAgent);
}

[Flags]
public enum WaypointFlags { None = 0, Last = 1 }
