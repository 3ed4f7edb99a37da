namespace Cairnfall.Engine;

public delegate T MakeValue<in TForm, out T>(TForm form, in MaterializationContext context);

/// <summary>The context in which one entity's templates are materialised. A mismatch is logged, and creation continues.</summary>
public readonly ref partial struct MaterializationContext(
    Frame frame, EntityHandle entity, EntityTemplate template, int component, ReadOnlySpan<EntityHandle> batch)
{
    /// <summary>The entities created together; empty for an entity created alone.</summary>
    private readonly ReadOnlySpan<EntityHandle> batch = batch;

    public EntityHandle Entity { get; } = entity;
    public EntityTemplate Template { get; } = template;

    public int ComponentIndex { get; } = component;

    public EntityHandle Resolve(MapEntityIndex index)
    {
        if (index.Value <= 0)
            return EntityHandle.None;
        if (index.Value <= batch.Length)
            return batch[index.Value - 1];
        if (batch.IsEmpty && index.Value == 1)
            return Entity;
        Log.Error($"{ToString()}: there is no entity {index.Value} in its batch of {batch.Length}");
        return EntityHandle.None;
    }

    public T Make<T>(ITemplate<T> form) where T : unmanaged
    {
        T value = default;
        form.Materialize(frame, ref value, this);
        return value;
    }

    /// <summary>An array of a fixed length takes what fits; the rest stays zero.</summary>
    public void Fill<TForm, T>(Span<T> places, TForm[] forms, MakeValue<TForm, T> make)
    {
        if (forms.Length != places.Length)
            Log.Warning($"{ToString()}: {forms.Length} values for {places.Length} places");
        for (var i = 0; i < forms.Length && i < places.Length; i++)
            places[i] = make(forms[i], this);
    }

    public override string ToString() => $"{Template} {Entity}, {Template.Components[ComponentIndex].GetType().Name}";
}
