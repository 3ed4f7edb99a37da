namespace Cairnfall.Sim;

/// <summary>The rule of an enemy kind whose own component is T. A step is skipped when T is missing.</summary>
public abstract class BaseNpcSystem<T> : ISubSystem<Npc>, INpcSystem where T : unmanaged, IComponent
{
    protected const DamageType Blow = DamageType.Character | DamageType.Melee | DamageType.Weapon;
    protected const DamageType Shot = DamageType.Character | DamageType.Range | DamageType.Weapon;

    public void OnCreated(Frame frame, EntityHandle entity, ref Npc npc)
    {
        if (!frame.TryGet<T>(entity, out var own))
            return;
        OnCreated(frame, entity, ref npc, ref own.Value, frame.Find(npc.npcConfig)!);
        FillBlackboard(frame, entity, ref npc, ref own.Value);
    }

    public void FillBlackboardWithStartValues(Frame frame, EntityHandle entity, ref Npc npc)
    {
        if (frame.TryGet<T>(entity, out var own))
            FillBlackboard(frame, entity, ref npc, ref own.Value);
    }

    public void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref Npc npc)
    {
        if (frame.TryGet<T>(entity, out var own))
            PrePhysicsUpdate(frame, entity, ref npc, ref own.Value);
    }

    public void Update(Frame frame, EntityHandle entity, ref Npc npc)
    {
        if (frame.TryGet<T>(entity, out var own))
            Update(frame, entity, ref npc, ref own.Value);
    }

    public void OnWarningReceived(Frame frame, EntityHandle entityRef)
    {
        if (frame.TryGet<T>(entityRef, out var own) && frame.TryGet<Npc>(entityRef, out var npc))
            OnWarningReceived(frame, entityRef, ref npc.Value, ref own.Value);
    }

    public void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc)
    {
        if (frame.TryGet<T>(entity, out var own))
            NpcAttack(frame, entity, ref npc, ref own.Value);
    }

    /// <summary>Also removes the danger marker of the attack.</summary>
    public void OnFinishedAttack(Frame frame, EntityHandle entityRef)
    {
        DangerMarker.RemoveDangerMarker(frame, entityRef);
        if (frame.TryGet<T>(entityRef, out var own) && frame.TryGet<Npc>(entityRef, out var npc))
            OnFinishedAttack(frame, entityRef, ref npc.Value, ref own.Value);
    }

    /// <summary>Runs for every spawn, also of a pooled entity whose component still holds the values of its last life.</summary>
    protected virtual void OnCreated(Frame frame, EntityHandle entity, ref Npc npc, ref T own, NpcConfig config) { }

    protected virtual void FillBlackboard(Frame frame, EntityHandle entity, ref Npc npc, ref T own) { }
    protected virtual void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref Npc npc, ref T own) { }
    protected virtual void Update(Frame frame, EntityHandle entity, ref Npc npc, ref T own) { }
    protected virtual void OnWarningReceived(Frame frame, EntityHandle entity, ref Npc npc, ref T own) { }
    protected virtual void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc, ref T own) { }
    protected virtual void OnFinishedAttack(Frame frame, EntityHandle entity, ref Npc npc, ref T own) { }
}
