using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public struct CapturePoint : IComponent
{
    public EntityHandle myEntityRef;
    public int moduleIndex;

    /// Module-local in the template, match-wide once initialised.
    public int lockedAreaId;
    public Fixed radius;
    public PhysicQueryIndex index;

    /// Heroes inside, as of the latest query.
    public int occupantCount;
    public FrameBool isCompleted;

    public readonly int LockedAreaId => lockedAreaId;

    /// Its room is being fought for and is not captured yet.
    public readonly bool IsActive(Frame frame) => lockedAreaId == frame.Global.activeLockedArea && !isCompleted;

    public void InitLockedAreaId(int moduleIndex) => lockedAreaId = FrameUtils.ConvertLocalIdToGlobal(moduleIndex, lockedAreaId);
}

/// Counts the living heroes on a capture point. CaptureTheObjectiveGameMode fills the bar from the counts.
internal sealed class CapturePointSystem : BaseEnviroMechanicSystem<CapturePoint>
{
    protected override void Initialize(Frame frame, EntityHandle entity, ref CapturePoint point, in EnviroMechanic mechanic)
    {
        point.radius = NumbersOf(frame, mechanic)[Radius];
        point.myEntityRef = entity;
        point.moduleIndex = mechanic.moduleIndex;
        point.InitLockedAreaId(mechanic.moduleIndex);
    }

    protected override void UpdateEnviroMechanic(
        Frame frame, EntityHandle entity, ref SimTransform transform, in EnviroMechanic mechanic, ref CapturePoint point) =>
        CheckHeroProximity(frame, ref point, transform);

    private static void CheckHeroProximity(Frame frame, ref CapturePoint point, in SimTransform transform)
    {
        point.occupantCount = 0;
        foreach (var (_, _, hero) in frame.FilterAlive<Hero, SimTransform>())
        {
            if (FixedVec3.Distance(hero.Value.Position, transform.Position) <= point.radius)
                point.occupantCount++;
        }
    }
}
