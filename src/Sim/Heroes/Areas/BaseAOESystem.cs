namespace Cairnfall.Sim;

/// <summary>The rule of one kind of area. T is the kind's own component; the entity's position is the area's centre.</summary>
public abstract class BaseAOESystem<T> : ISubSystem<AOEComponent> where T : unmanaged, IComponent
{
    public void OnCreated(Frame frame, EntityHandle entity, ref AOEComponent component)
    {
        if (frame.TryGet<T>(entity, out var area))
            OnCreated(frame, ref area.Value);
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref AOEComponent component)
    {
        if (frame.TryGet<T>(entity, out var area) && frame.TryGet<SimTransform>(entity, out var transform))
            PrePhysicsUpdate(frame, transform.Value.Position, ref area.Value);
    }

    public void Update(Frame frame, EntityHandle entity, ref AOEComponent component)
    {
        if (frame.TryGet<T>(entity, out var area) && frame.TryGet<SimTransform>(entity, out var transform))
            Update(frame, entity, transform.Value.Position, ref area.Value);
    }

    protected abstract void OnCreated(Frame frame, ref T area);

    protected abstract void PrePhysicsUpdate(Frame frame, FixedVec3 center, ref T area);

    protected abstract void Update(Frame frame, EntityHandle entity, FixedVec3 center, ref T area);

    /// <summary>The damage of a spell effect counts as its caster's, that of a barrel or a trap as its own.</summary>
    protected static EntityHandle AggressorOf(Frame frame, EntityHandle entity) =>
        frame.TryGet<SpellEffect>(entity, out var effect) ? effect.Value.invoker : entity;

    /// <summary>Ends the area and keeps its entity.</summary>
    protected static void RemoveArea(Frame frame, EntityHandle entity)
    {
        DangerMarker.RemoveDangerMarker(frame, entity);
        frame.Remove<T>(entity);
        frame.Remove<AOEComponent>(entity);
    }
}
