namespace Cairnfall.Engine;

/// <summary>Fills a value of the frame. Generated for every component and for every record inside one, with the same fields.</summary>
public interface ITemplate<T> : IReadsValue where T : unmanaged
{
    void Materialize(Frame frame, ref T value, in MaterializationContext context);
}

public abstract class ComponentTemplate : IReadsValue
{
    /// <summary>False if the component replaced an existing one, or the entity is gone.</summary>
    public abstract bool AddToEntity(Frame frame, EntityHandle entity, in MaterializationContext context);

    /// <summary>Tells a visitor which component this is for.</summary>
    public abstract void Dispatch(ComponentTemplateVisitor visitor);

    public abstract void ReadFrom(ContentValue value);
}

public abstract class ComponentTemplate<T> : ComponentTemplate, ITemplate<T> where T : unmanaged, IComponent
{
    public abstract void Materialize(Frame frame, ref T value, in MaterializationContext context);

    public sealed override bool AddToEntity(Frame frame, EntityHandle entity, in MaterializationContext context)
    {
        T value = default;
        Materialize(frame, ref value, context);
        return frame.Set(entity, value);
    }

    public sealed override void Dispatch(ComponentTemplateVisitor visitor) => visitor.Visit(this);
}

public abstract class ComponentTemplateVisitor
{
    public abstract void Visit<T>(ComponentTemplate<T> template) where T : unmanaged, IComponent;
}

/// <summary>The templates of all components by the name of the component.</summary>
public static class ComponentTemplates
{
    private static readonly Declared<Func<ComponentTemplate>> Known = new("component");

    public static void Register(string component, Func<ComponentTemplate> create) => Known.Add(component, create);

    internal static ComponentTemplate? Create(ContentValue component) => Known.Find(component)?.Invoke();
}
