using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>
/// No rule adds this mark: lightning is an entity of its own, with an ElectricElementalArc. A view would show lightning that strikes
/// from the character to all targetsPos at once.
/// </summary>
public partial struct ElectricElemental : IComponent
{
    [WorldPosition] public FrameListPtr<FixedVec3> targetsPos;
    public PhysicQueryIndex attackQueryIndex;
    public Timer timer;
    public EntityHandle target;
}

/// <summary>Lightning that jumps from one victim to the next.</summary>
public partial struct ElectricElementalArc : IComponent
{
    /// <summary>The entity whose attack started the lightning.</summary>
    public EntityHandle aggressor;
    public int hitCount;
    public int maxHitCount;
    public Fixed damage;
    [WorldPosition] public FixedVec3 sourcePos;
    [WorldPosition] public FixedVec3 targetPos;
    public EntityHandle target;

    /// <summary>Seconds from choosing a target to hitting it.</summary>
    public Fixed arcJumpTime;
    public Fixed radius;
    public int mask;
    public Timer timer;
}

/// <summary>Sends lightning from victim to victim. The arc is its own entity: it looks for a target, jumps, hits, looks again.</summary>
public sealed class ElectricElementalSystem() : ElementalSystem<ElectricElemental>(ModifierType.ElectricElemental)
{
    protected override void Begin(Frame frame, EntityHandle entity, ref LivingObject living)
    {
        if (!frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            return;
        var config = frame.GetElementalConfig(ModifierType.ElectricElemental);
        var arcRef = frame.Create(config.elementalPrototype.Id);
        if (!frame.TryGet<ElectricElementalArc>(arcRef, out var arc))
            return;
        var numbers = config.parametersCollections.At(0);
        arc.Value.aggressor = modifiers.Value.GetEntityRefFromModifiers(frame, ModifierType.ElectricElemental);
        arc.Value.hitCount = 0;
        arc.Value.damage = modifiers.Value.GetModifierValue(frame, ModifierType.ElectricElemental, ParameterType.Damage);
        arc.Value.maxHitCount = (int)numbers[Count];
        arc.Value.radius = Fixed.Floor(numbers[Radius]);
        arc.Value.arcJumpTime = numbers[ArcJumpTime];
        arc.Value.mask = frame.HasHeroOrAlly(entity) ? LayerUtils.GetNpcTargetsMask(frame) : LayerUtils.GetHeroTargetsMask(frame);
        if (frame.TryGet<SimTransform>(entity, out var from) && frame.TryGet<SimTransform>(arcRef, out var transform))
            transform.Value.Position = from.Value.Position;
        if (!TrySearch(frame, arcRef, ref arc.Value, entity))
            End(frame, arcRef);
    }

    public override void Update(Frame frame)
    {
        foreach (var (arcRef, arc, _) in frame.Each<ElectricElementalArc, SimTransform>())
        {
            if (frame.TryGet<TS_VisibleEnemyOrClosestDestructible>(arcRef, out var request)
                && request.Value.skillTargetingRequestState == SkillTargetingRequestState.Done
                && !TryJump(frame, arcRef, ref arc.Value, request.Value.target))
                End(frame, arcRef);
            else if (arc.Value.timer.IsCountingCompleted(frame))
                Hit(frame, arcRef, ref arc.Value);
        }
    }

    private static bool TrySearch(Frame frame, EntityHandle arcRef, ref ElectricElementalArc arc, EntityHandle source)
    {
        if (!frame.TryGet<SimTransform>(source, out var transform))
            return false;
        arc.sourcePos = transform.Value.Position;
        frame.Set(arcRef, new TS_VisibleEnemyOrClosestDestructible(arc.sourcePos, arc.radius, source, arc.mask, FixedVec2.Zero, 0));
        return true;
    }

    private static bool TryJump(Frame frame, EntityHandle arcRef, ref ElectricElementalArc arc, EntityHandle target)
    {
        if (!target.IsValid)
            return false;
        arc.target = target;
        frame.Remove<TS_VisibleEnemyOrClosestDestructible>(arcRef);
        arc.timer.SetAndStartTimer(frame, arc.arcJumpTime);
        frame.Events.MoveElectricArc(arcRef);
        return true;
    }

    /// <summary>The next search starts at the victim's position, so it is set up before the hit, which may destroy the victim.</summary>
    private static void Hit(Frame frame, EntityHandle arcRef, ref ElectricElementalArc arc)
    {
        arc.timer.StopTimer();
        arc.hitCount++;
        var goesOn = arc.hitCount < arc.maxHitCount && TrySearch(frame, arcRef, ref arc, arc.target);
        new Attack(arc.aggressor, arc.damage, DamageType.ElectricElemental).AddSingleTarget(arc.target).Perform(frame);
        if (!goesOn)
            End(frame, arcRef);
    }

    private static void End(Frame frame, EntityHandle arcRef)
    {
        frame.Events.ControlledDestruction(arcRef);
        frame.Destroy(arcRef);
    }
}
