namespace Cairnfall.Engine;

/// Data of an entity. Any unmanaged struct that says so is registered, hashed, dumped and can stand in templates.
public interface IComponent;

/// At most one in a frame. It lives on the frame's own entity and is reached by its type alone.
public interface ISingletonComponent : IComponent;

/// The field holds a place in the world and moves along when the map is set back near the origin.
/// A place of exactly zero means "none" and stays.
[AttributeUsage(AttributeTargets.Field)]
public sealed class WorldPositionAttribute : Attribute;
