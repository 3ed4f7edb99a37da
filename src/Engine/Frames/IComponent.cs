namespace Cairnfall.Engine;

/// <summary>Data of an entity. Any unmanaged struct that says so is registered, hashed, dumped and can stand in templates.</summary>
public interface IComponent;

/// <summary>At most one in a frame. It lives on the frame's own entity and is reached by its type alone.</summary>
public interface ISingletonComponent : IComponent;

/// <summary>The field is a world position, shifted when the map moves back near the origin. Exactly zero means "none" and stays.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WorldPositionAttribute : Attribute;
