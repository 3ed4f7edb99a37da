namespace Cairnfall.Engine;

public sealed class EntityTemplate;
