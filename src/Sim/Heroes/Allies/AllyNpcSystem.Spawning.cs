/*
 * Creates an ally for a hero and hands it over to the draining and teleporting in the other half
 * of the class. TrySpawnAllyNpc first makes room under the hero's cap, then picks a point near the
 * victim, then builds the creature and attaches its AllyNPC component. That component carries what
 * Update needs later: the owner, the lifetime and the range.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

// How the wand, the golem spell and perks recruit an ally.
public sealed partial class AllyNpcSystem
{
    private const int NoCap = -1, SpawnPositionTries = 3;

    // In units.
    private static readonly Fixed MaxRangeFromOwner = 12, SpawnRadius = Fixed.Half;
    private static readonly FixedVec3 SpawnLift = new(0, Fixed.FromRaw(3275), 0);

    private static readonly int AllyLayer = GameLayers.Table.IndexOf("AllyNPC");

    /// <summary>
    /// The ally appears beside the victim, or at the transform when there is none. Allies of spells do not count toward the hero's
    /// cap. None when allyNpcRef names no NpcConfig.
    /// </summary>
    public static EntityHandle TrySpawnAllyNpc(
        Frame frame, EntityHandle victim, EntityHandle heroRef, AssetId allyNpcRef, in SimTransform transform, bool isSpell)
    {
        // Runs before the creation, so that the newcomer is neither counted nor chosen as the
        // weakest.
        if (!isSpell)
            CheckForSpawnCap(frame, heroRef);
        return SpawnAllyNpc(frame, heroRef, allyNpcRef, GetSpawnPos(frame, victim, transform), isSpell);
    }

    private static EntityHandle SpawnAllyNpc(Frame frame, EntityHandle heroRef, AssetId allyNpcRef, FixedVec3 position, bool isSpell)
    {
        // An owner without a Hero component raises allies of level 1. The level sets the
        // creature's strength and also its lifetime below.
        var level = frame.TryGet<Hero>(heroRef, out var hero) ? hero.Value.heroLevel : 1;
        var awake = new AggroData { aggroTriggerId = 1, isAggressive = true };
        // The creature is built only when the config is found; a missing config and a failed
        // creation both end in the log and None.
        if (frame.Find<NpcConfig>(allyNpcRef) is not { } config
            || NpcFactory.CreateNpc(frame, config, null, position + SpawnLift, FixedQuat.Identity, awake, level)
                is not { IsValid: true } entity)
        {
            SimLog.LogError($"{heroRef} raises nothing: there is no ally {allyNpcRef}");
            return EntityHandle.None;
        }
        if (frame.TryGet<SimCollider>(entity, out var collider))
            collider.Value.Layer = AllyLayer;
        // The shield depends on the perk at the moment of the spawn; a perk gained later does not
        // reach allies that already stand.
        if (HasPerk(frame, heroRef, HeroPerkId.ShieldedAlly) && frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            modifiers.Value.ActivateModifier(frame, ModifierType.ShieldedAllyPerk, 0);
        // The two flags are opposites. A spell's ally stays out of the cap and drains in any case;
        // another ally counts toward the cap, and its hero's perk NeverEndingLife stops the drain.
        var ally = new AllyNPC
        {
            owner = heroRef,
            countToSpawnCap = !isSpell,
            loseHpDuringLifetime = isSpell,
            aliveDuration = config.parameters.At(level)[Duration],
            maxRangeFromOwner = MaxRangeFromOwner,
        };
        // The owner must be set by now, because the ally's graph follows the entity that is
        // written here.
        ally.FillBlackboard(frame, entity);
        frame.Set(entity, ally);
        ElbowRoom.MakeRoom(frame, entity);
        return entity;
    }

    /// <summary>
    /// Uses the fallback when the victim is missing, is no Npc or has no transform, and also when
    /// each try on the navmesh fails.
    /// </summary>
    private static FixedVec3 GetSpawnPos(Frame frame, EntityHandle victim, in SimTransform fallback)
    {
        if (!frame.TryGet<Npc>(victim, out var npc) || !frame.TryGet<SimTransform>(victim, out var transform))
            return fallback.Position;
        for (var i = 0; i < SpawnPositionTries; i++)
        {
            if (GetSpawnPosOnNavmesh(frame, ref npc.Value, transform.Value) is { } point)
                return point;
        }
        return fallback.Position;
    }

    /// <summary>
    /// Draws a point within SpawnRadius of the victim, on the parts of the navmesh that the
    /// victim's own mask allows. The victim's generator is passed by reference, so that each try
    /// can advance it and find another point.
    /// </summary>
    private static FixedVec3? GetSpawnPosOnNavmesh(Frame frame, ref Npc npc, in SimTransform transform)
    {
        if (frame.GetNavMesh() is { } mesh
            && mesh.TryGetRandom(transform.Position, SpawnRadius, ref npc.npcRNG, npc.navMeshMask, out var point))
            return point;
        SimLog.Log("Can't find random spawn position");
        return null;
    }

    /// <summary>Makes room for one more: at the cap, the hero's weakest counted ally dies.</summary>
    private static void CheckForSpawnCap(Frame frame, EntityHandle heroRef)
    {
        if (!frame.TryGet<Hero>(heroRef, out var hero))
            return;
        // The base cap is read at level 0, whatever the hero's level, and equipment adds to it.
        var limit = (int)frame.Find(hero.Value.heroConfig)!.parameters.At(0)[SpawnCap] + GetAdditionalSpawnCount(frame, heroRef);
        var count = 0;
        var weakest = EntityHandle.None;
        var leastHealth = Fixed.MaxValue;
        foreach (var (entity, ally, living) in frame.FilterAlive<AllyNPC, LivingObject>())
        {
            if (ally.Value.owner != heroRef || !ally.Value.countToSpawnCap)
                continue;
            count++;
            // On equal health the ally found first stays the choice.
            if (living.Value.CurrentHealth >= leastHealth)
                continue;
            weakest = entity;
            leastHealth = living.Value.CurrentHealth;
        }
        // At most one ally dies per spawn. With a limit of 3 and counted allies at 40, 25 and 60
        // health, the one at 25 dies and the newcomer is the third again. Without a counted ally,
        // weakest stays None and nothing dies.
        if (limit != NoCap && count >= limit && weakest.IsValid)
            KillAllyNpc(frame, weakest);
    }

    /// <summary>What equipment adds to the cap.</summary>
    private static int GetAdditionalSpawnCount(Frame frame, EntityHandle heroRef) =>
        frame.TryGet<AllModifiersComponent>(heroRef, out var modifiers)
        && modifiers.Value.IsModifierActive(frame, ModifierType.ItemIncreaseSpawnCount, out var more)
            ? (int)modifiers.Value.GetModifierValue(frame, more, IncreaseAdditive)
            : 0;

    private static void KillAllyNpc(Frame frame, EntityHandle entity)
    {
        frame.Set(entity, new DeathMark());
        DeathMark.UseDeathMark(frame, entity);
    }
}
