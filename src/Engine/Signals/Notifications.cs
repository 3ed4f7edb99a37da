namespace Cairnfall.Engine;

// The engine's own notifications to systems, delivered like signals and in the same order.

public interface IPlayerDataSet
{
    void OnPlayerDataSet(Frame frame, PlayerSlot player);
}

/// <summary>
/// The player's slot is empty from this tick on; a later player may take it. Raised in verified ticks only, before the tick's records.
/// In a pause, systems with RunsInPause hear it at once and the others in the first tick after the resume.
/// </summary>
public interface IPlayerLeft
{
    void OnPlayerLeft(Frame frame, PlayerSlot player);
}

/// <summary>Called at once, with the complete value. Replacing a component raises OnRemoved first.</summary>
public interface IComponentAdded<T> where T : unmanaged, IComponent
{
    void OnAdded(Frame frame, EntityHandle entity, ref T component);
}

/// <summary>Called while the component can still be read. Free its collections here, except those that are [Owned].</summary>
public interface IComponentRemoved<T> where T : unmanaged, IComponent
{
    void OnRemoved(Frame frame, EntityHandle entity, ref T component);
}

/// <summary>Called after the last component of an entity created from a template.</summary>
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

/// <summary>The direction in which an agent with an active path wants to go, at most 1 long. Zero once when it stops.</summary>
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
