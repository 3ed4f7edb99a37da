using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public partial struct TreantRootsSpellEffect : IComponent
{
    /// <summary>Seconds until the roots strike.</summary>
    public Fixed delay;
    public PhysicQueryIndex attackQueryIndex;
    public Fixed radius;
    public Fixed damage;
    public Fixed rootDuration;
    public Timer delayTimer;

    /// <summary>Runs from the strike to the end of the effect.</summary>
    public Timer rootTimer;
}

/// <summary>The rule of the treant's roots: after a delay they damage and root everything in their circle, once.</summary>
public sealed class TreantRootsSpellEffectSystem : BaseSpellEffectSystem<TreantRootsSpellEffect>
{
    protected override void OnCreated(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref TreantRootsSpellEffect roots)
    {
        if (!frame.TryGet<Npc>(effect.invoker, out var treant) || frame.HasNot<TreantNpc>(effect.invoker))
            return;
        var numbers = frame.Find(effect.spellConfig)!.parameters.At(treant.Value.npcLevel);
        roots.damage = frame.Find(treant.Value.npcConfig)!.GetDamageValue(treant.Value.npcLevel);
        roots.radius = numbers[Radius];
        roots.delay = numbers[AttackDamageDelay];
        roots.rootDuration = numbers[RootDuration];
        roots.delayTimer.SetAndStartTimer(frame, roots.delay);
        DangerMarker.AddStaticDanger(frame, entity, roots.damage, roots.radius, LayerUtils.GetCharacterMask(frame), FixedVec3.Zero);
    }

    protected override void PrePhysicsUpdate(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref TreantRootsSpellEffect roots)
    {
        if (!roots.delayTimer.IsCountingCompleted(frame))
            return;
        roots.delayTimer.StopTimer();
        roots.attackQueryIndex.SetIndex(frame, frame.Physics.FileOverlap(
            SimShape.Sphere(roots.radius), transform.Position, FixedQuat.Identity, LayerUtils.GetNpcTargetsMask(frame)));
        roots.rootTimer.SetAndStartTimer(frame, roots.rootDuration);
    }

    protected override void UpdateSpell(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref TreantRootsSpellEffect roots)
    {
        if (roots.attackQueryIndex.IsReadyToRead(frame))
            ReadDamageQueryResult(frame, entity, effect, ref roots);
        if (roots.rootTimer.IsCountingCompleted(frame))
            DestroySpellEffect(frame, entity);
    }

    private static void ReadDamageQueryResult(Frame frame, EntityHandle entity, in SpellEffect effect, ref TreantRootsSpellEffect roots)
    {
        var hits = frame.Physics.Hits(roots.attackQueryIndex.VerboseRead(frame));
        var isHit = hits.Count > 0;
        roots.attackQueryIndex.Clear();
        new Attack(effect.invoker, roots.damage, DamageType.Character | DamageType.Range | DamageType.Spell)
            .AddMultipleTargets(hits).AddRoot(roots.rootDuration).TryAddMultipleElementals(frame).Perform(frame);
        frame.Events.RootPerformedHit(entity, isHit: isHit, duration: roots.rootDuration);
    }
}
