namespace Cairnfall.Engine;

/// Data of an entity. Any unmanaged struct that says so is registered, hashed, dumped and can stand in templates.
public interface IComponent;

/// At most one in a frame. It lives on the frame's own entity and is reached by its type alone.
public interface ISingletonComponent : IComponent;

/// The field is a world position and is shifted when the map moves back near the origin. Exactly zero means "none" and is not shifted.
[AttributeUsage(AttributeTargets.Field)]
public sealed class WorldPositionAttribute : Attribute;
