using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public partial struct BallisticManNpc : IComponent
{
    public Fixed range;

    /// <summary>Radius of one impact.</summary>
    public Fixed radius;

    /// <summary>Radius of the area in which all pots of a volley land.</summary>
    public Fixed wholeAoeRadius;
    public int projectilesCount;
    public AssetId projectileAssetRef;
}

/// <summary>The thrower's rule: it lobs one pot at its target and the others at separate places on a ring around it.</summary>
public sealed class BallisticManNpcSystem : BaseNpcSystem<BallisticManNpc>
{
    private const int FullCircle = 360;

    protected override void OnCreated(Frame frame, EntityHandle entity, ref Npc npc, ref BallisticManNpc thrower, NpcConfig config)
    {
        var numbers = config.parameters.At(npc.npcLevel);
        npc.damage = config.GetDamageValue(npc.npcLevel);
        thrower.projectilesCount = (int)numbers[ProjectilesCount];
        thrower.range = numbers[ParameterType.Range];
        thrower.radius = numbers[Radius];
        thrower.wholeAoeRadius = numbers[WholeAoeRadius];
        thrower.projectileAssetRef = config.relatedAssets.GetAsset("projectileConfigRef");
    }

    protected override void FillBlackboard(Frame frame, EntityHandle entity, ref Npc npc, ref BallisticManNpc thrower) =>
        BlackboardUtils.SetRange(frame, entity, thrower.range);

    /// <summary>Requests the ground under each landing point; the pots are thrown when the answer comes.</summary>
    protected override void NpcAttack(Frame frame, EntityHandle entity, ref Npc npc, ref BallisticManNpc thrower)
    {
        if (!npc.attackingData.targetPosition.isAvailable || thrower.projectilesCount < 1 || frame.Has<TS_CastManyOnGround>(entity))
            return;
        using var points = frame.Rent<FixedVec3>();
        points.Add(npc.attackingData.targetPosition.target);
        AddRing(frame, points, thrower, ref npc.npcRNG);
        frame.Set(entity, new TS_CastManyOnGround());
        frame.Get<TS_CastManyOnGround>(entity).Initialize(frame, points.Items);
    }

    protected override void Update(Frame frame, EntityHandle entity, ref Npc npc, ref BallisticManNpc thrower)
    {
        if (!frame.TryGet<TS_CastManyOnGround>(entity, out var request) || request.Value.RequestState != SkillTargetingRequestState.Done)
            return;
        foreach (var point in request.Value.GetResultPositionList(frame))
            Throw(frame, npc, thrower, point);
        frame.Remove<TS_CastManyOnGround>(entity);
    }

    /// <summary>Cuts the ring around the first point into impact-wide sectors and draws a free one for each pot that fits.</summary>
    private static void AddRing(Frame frame, RentedList<FixedVec3> points, in BallisticManNpc thrower, ref SimRandom rng)
    {
        var spoke = new FixedVec2(0, thrower.wholeAoeRadius - thrower.radius);
        var width = spoke.Y > 0 && thrower.radius > 0 ? 2 * FixedVec2.Angle(spoke, spoke with { X = thrower.radius }) : 0;
        var sectors = width > 0 ? (int)(FullCircle / width) : 0;
        using var free = frame.Rent<int>();
        for (var sector = 0; sector < sectors; sector++)
            free.Add(sector);
        var start = rng.NextFixed(0, FullCircle);
        for (var left = sectors; left > 0 && points.Count < thrower.projectilesCount; left--)
        {
            var drawn = rng.NextInt(0, left);
            var angle = start + width * free.Items[drawn];
            free.Items[(drawn + 1)..left].CopyTo(free.Items[drawn..]);
            points.Add(points.Items[0] + spoke.Rotated((angle - FullCircle / 2) * Fixed.Pi / (FullCircle / 2)).OnGround);
        }
    }

    /// <summary>The pots of a volley overlap, so they carry the memory that lets only one of them hit a target.</summary>
    private static void Throw(Frame frame, in Npc npc, in BallisticManNpc thrower, FixedVec3 point)
    {
        var pot = ProjectileFactory.CreateProjectile(
            frame, npc.entityRef, thrower.projectileAssetRef, Shot, LayerUtils.GetNpcTargetsMask(frame));
        if (!frame.TryGet<ProjectileComponent>(pot, out var found))
            return;
        frame.Get<SimTransform>(pot).Position = point;
        if (frame.TryGet<BallisticProjectile>(pot, out var ballistic))
            ballistic.Value.radius = thrower.radius;
        ref var projectile = ref found.Value;
        projectile.sourcePosition = npc.GetGlobalWeaponPosition(frame);
        projectile.direction = (point - projectile.sourcePosition).Normalized;
        projectile.level = npc.npcLevel;
        projectile.damage = npc.damage;
        projectile.range = thrower.range;
        projectile.AddModifier(frame, ModifierType.ProjectileMemory);
        ProjectileFactory.Launch(frame, pot);
    }
}
