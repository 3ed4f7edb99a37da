namespace Cairnfall.Engine;

/// <summary>The template of an entity. Its file has one table for each component, in the order in which they are added.</summary>
public sealed class EntityTemplate : ConfigAsset, IReadsValue
{
    public IReadOnlyList<ComponentTemplate> Components { get; private set; } = [];

    public EntityTemplate() { }

    public EntityTemplate(params ComponentTemplate[] components) => Components = components;

    public T? Find<T>() where T : ComponentTemplate => Components.OfType<T>().FirstOrDefault();

    /// <summary>A copy in which these components replace those of the same type or are appended, for one place on a map.</summary>
    public EntityTemplate With(params ReadOnlySpan<ComponentTemplate> components)
    {
        var all = Components.ToList();
        foreach (var component in components)
        {
            var own = all.FindIndex(other => other.GetType() == component.GetType());
            if (own >= 0)
                all[own] = component;
            else
                all.Add(component);
        }
        return new EntityTemplate { Components = all, Id = Id, Path = Path };
    }

    public void ReadFrom(ContentValue value)
    {
        var components = new List<ComponentTemplate>();
        foreach (var (name, fields) in value.ToFields())
        {
            if (ComponentTemplates.Create(name) is { } component)
                components.Add(fields.Into(component));
        }
        Components = components;
    }
}
