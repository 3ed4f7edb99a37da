namespace Cairnfall.Engine;

public sealed partial class Frame
{
    /// <summary>An entity with the components of the template. None when there is no such template.</summary>
    public EntityHandle Create(AssetId template)
    {
        if (Find<EntityTemplate>(template) is { } found)
            return Create(found);
        Log.Error($"There is no entity template {template}.");
        return EntityHandle.None;
    }

    public EntityHandle Create(EntityTemplate template)
    {
        var entity = Create();
        Materialize(template, entity, []);
        return entity;
    }

    /// <summary>Creates entities that may refer to each other by batch index: all exist before the first component is filled.</summary>
    public EntityHandle[] CreateAll(IReadOnlyList<EntityTemplate> templates)
    {
        var entities = new EntityHandle[templates.Count];
        for (var i = 0; i < entities.Length; i++)
            entities[i] = Create();
        for (var i = 0; i < entities.Length; i++)
            Materialize(templates[i], entities[i], entities);
        return entities;
    }

    /// <summary>An OnAdded listener may destroy the entity; then nothing more is added.</summary>
    private void Materialize(EntityTemplate template, EntityHandle entity, ReadOnlySpan<EntityHandle> batch)
    {
        for (var i = 0; i < template.Components.Count && Exists(entity); i++)
            template.Components[i].AddToEntity(this, entity, new MaterializationContext(this, entity, template, i, batch));
        if (!Exists(entity))
            return;
        foreach (var system in Answering<ITemplateMaterialized>())
            system.OnTemplateMaterialized(this, entity, template.Id);
    }
}
