namespace Cairnfall.Sim;

/// <summary>Which layers a physics query looks at, by what it is for. The masks are those of GameLayers in every match.</summary>
public static class LayerUtils
{
    private static readonly int Solids = Mask("Ground", "Destructible", "NotWalkable", "BlocksAll", "Wall", "Dummy");
    private static readonly int Blockers = Mask("Destructible", "BlocksAll", "Wall", "Ground", "Dummy");

    private static readonly int Destroyables = Mask("Hero", "NPC", "Destructible", "IgnoreHeroCollision", "AllyNPC");
    private static readonly int Obstacles = Solids | Mask("Hero", "NPC");
    private static readonly int Ground = Mask("Ground");
    private static readonly int Walls = Mask("BlocksAll", "Wall", "NotWalkable");
    private static readonly int BlocksAll = Mask("BlocksAll");
    private static readonly int SightBlockers = Mask("BlocksAll", "Ground", "Wall");
    private static readonly int BlowBlockers = Mask("BlocksAll", "Wall");
    private static readonly int Characters = Mask("Hero", "NPC", "AllyNPC");
    private static readonly int NpcVision = Mask("Hero", "AllyNPC");
    private static readonly int NpcTargets = Mask("Hero", "Destructible", "AllyNPC");
    private static readonly int TrollCharge = Mask("Hero", "Destructible", "NPC", "AllyNPC");
    private static readonly int Enemies = Mask("NPC");
    private static readonly int HeroTargets = Mask("NPC", "Destructible", "Dummy");
    private static readonly int HeroHits = Blockers | Mask("NPC");
    private static readonly int Collectibles = Mask("Collectible");
    private static readonly int NoLanding = Mask("BlocksAll", "NotWalkable", "Wall", "Destructible", "Dummy");
    private static readonly int NpcHits = Blockers | Mask("Hero", "AllyNPC");
    private static readonly int Mirrors = Mask("Destructible", "BlocksAll", "Wall", "Dummy");
    private static readonly int MeleeAvoidance = Mask("Hero", "Traps");
    private static readonly int RangedAvoidance = Mask("Hero", "NPC", "Traps");

    // The layers that block walking.
    public static int GetAllObstaclesMask(Frame frame) => Obstacles;
    public static int GetDashObstaclesMask(Frame frame) => Solids;
    public static int GetObstaclesWithoutCharactersMask(Frame frame) => Solids;
    public static int GetWallsMask(Frame frame) => Walls;
    public static int GetNotTeleportableMask(Frame frame) => NoLanding;
    public static int GetGroundMask(Frame frame) => Ground;
    public static int GetBlocksAllMask(Frame frame) => BlocksAll;

    // The layers that block shots, blows and sight.
    public static int GetAutoAttackObstaclesMask(Frame frame) => SightBlockers;
    public static int GetEnvironmentalObstacles(Frame frame) => Blockers;
    public static int GetMeleeObstaclesMask(Frame frame) => BlowBlockers;
    public static int GetLaserReflectMask(Frame frame) => Mirrors;

    // The layers that heroes aim at and that their attacks hit.
    public static int GetHeroAutoAttackTargetsMask(Frame frame) => Enemies;
    public static int GetHeroTargetsMask(Frame frame) => HeroTargets;
    public static int GetMeleeHeroTargetsMask(Frame frame) => HeroHits;
    public static int GetHeroProjectileHitTargetMask(Frame frame) => HeroHits;
    public static int GetExplodingProjectileMask(Frame frame) => HeroHits;
    public static int GetLaserHitMask(Frame frame) => HeroHits;

    // The layers that enemies see and aim at and that their attacks hit.
    public static int GetNPCVisionMask(Frame frame) => NpcVision;
    public static int GetNpcTargetsMask(Frame frame) => NpcTargets;
    public static int GetNpcProjectileHitTargetMask(Frame frame) => NpcHits;
    public static int GetNpcLancerMask(Frame frame) => Obstacles;
    public static int GetTrollBossChargeAttackMask(Frame frame) => TrollCharge;

    // The layers of all characters.
    public static int GetCharacterMask(Frame frame) => Characters;
    public static int GetDestroyableObjectsMask(Frame frame) => Destroyables;
    public static int GetCollectiblesMask(Frame frame) => Collectibles;

    // The layers that navigation agents avoid.
    public static int GetMeleeHeroAvoidanceLayers(Frame frame) => MeleeAvoidance;
    public static int GetDistanceHeroAvoidanceLayers(Frame frame) => RangedAvoidance;

    public static bool CanAttackThroughLayer(string layer) => layer is not ("Wall" or "Ground" or "BlocksAll");

    public static bool IsLayerIncludedInMask(Frame frame, int entityLayer, int mask) => (mask >> entityLayer & 1) != 0;

    /// <summary>False for an entity without a collider.</summary>
    public static bool IsOnLayer(Frame frame, EntityHandle entity, int mask) =>
        frame.TryGet<SimCollider>(entity, out var collider) && IsLayerIncludedInMask(frame, collider.Value.Layer, mask);

    private static int Mask(params ReadOnlySpan<string> layers) => GameLayers.Table.MaskOf(layers);
}
