namespace Cairnfall.Sim;

public partial struct TreantNpc : IComponent
{
    public Fixed range;

    // No rule uses these: the roots have their own.
    public Fixed delay;
    public PhysicQueryIndex attackQueryIndex;
}

/// <summary>The treant's rule: it summons roots on the ground under its target.</summary>
public sealed class TreantNpcSystem : BaseNpcSystem<TreantNpc>
{
    protected override void OnCreated(Frame frame, EntityHandle entity, ref Npc npc, ref TreantNpc treant, NpcConfig config)
    {
        npc.damage = config.GetDamageValue(npc.npcLevel);
        treant.range = config.parameters.At(npc.npcLevel)[ParameterType.AttackRange];
    }

    protected override void FillBlackboard(Frame frame, EntityHandle entity, ref Npc npc, ref TreantNpc treant) =>
        BlackboardUtils.SetRange(frame, entity, treant.range);

    protected override void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc, ref TreantNpc treant)
    {
        if (npc.attackingData.targetPosition.isAvailable)
            frame.Set(entity, new TS_CastOnGround(npc.attackingData.targetPosition.target));
    }

    protected override void Update(Frame frame, EntityHandle entity, ref Npc npc, ref TreantNpc treant)
    {
        if (!frame.TryGet<TS_CastOnGround>(entity, out var request) || request.Value.RequestState != SkillTargetingRequestState.Done)
            return;
        var place = request.Value.result.target;
        frame.Remove<TS_CastOnGround>(entity);
        if (place == FixedVec3.Zero)
            return;
        var roots = SpellEffectFactory.CreateSpellEffect(frame, entity, frame.Find(npc.npcConfig)!.relatedAssets.GetAsset("roots"), place);
        if (!frame.TryGet<SimTransform>(roots, out var transform))
            return;
        transform.Value.Position = place;
        frame.Signals.SpellEffectCreated(roots, entity);
    }
}

/// <summary>The treant's graph: it sinks into the ground when its prey is too far or too near, and grows up at a better distance.</summary>
public sealed class TreantFighter : TeleportingFighter
{
    private static readonly AISetting<Fixed> KeepDistance = new("KeepDistance");

    public TreantFighter() : base(cone: 180) => Hunt.GoTo(Vanish, PreyLives, PreyNearerThan(KeepDistance), MayTeleport);
}
