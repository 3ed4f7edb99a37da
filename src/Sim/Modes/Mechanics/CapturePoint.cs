/*
 * Keeps, for each capture point, the number of living heroes standing on it. Initialize takes the
 * radius from the level's parameters and makes the room id match-wide, so that IsActive can
 * compare it with the active locked area. Each update then recounts the heroes from nothing.
 * Counting does not depend on IsActive, so a reader of occupantCount has to ask for that
 * separately.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

public partial struct CapturePoint : IComponent
{
    public EntityHandle myEntityRef;
    public int moduleIndex;

    /// <summary>Module-local in the template, match-wide once initialised.</summary>
    public int lockedAreaId;
    public Fixed radius;
    public PhysicQueryIndex index;

    /// <summary>The living heroes within the radius, counted every tick.</summary>
    public int occupantCount;
    public FrameBool isCompleted;

    /// <summary>Its room is being fought for and is not captured yet.</summary>
    public readonly bool IsActive(Frame frame) => lockedAreaId == frame.Global.activeLockedArea && !isCompleted;

    /// <summary>
    /// Overwrites the local id with the global one, so it may run only once for a point: a second
    /// call would convert an id that is already global.
    /// </summary>
    public void InitLockedAreaId(int moduleIndex) => lockedAreaId = FrameUtils.ConvertLocalIdToGlobal(moduleIndex, lockedAreaId);
}

/// <summary>Counts the living heroes on a capture point. CaptureTheObjectiveGameMode fills the bar from the counts.</summary>
internal sealed class CapturePointSystem : BaseEnviroMechanicSystem<CapturePoint>
{
    protected override void Initialize(Frame frame, EntityHandle entity, ref CapturePoint point, in EnviroMechanic mechanic)
    {
        point.radius = NumbersOf(frame, mechanic)[Radius];
        point.myEntityRef = entity;
        InitCapturePoint(ref point, mechanic.moduleIndex);
    }

    protected override void UpdateEnviroMechanic(
        Frame frame, EntityHandle entity, ref SimTransform transform, in EnviroMechanic mechanic, ref CapturePoint point) =>
        CheckHeroProximity(frame, ref point, transform);

    private static void InitCapturePoint(ref CapturePoint point, int moduleIndex)
    {
        point.moduleIndex = moduleIndex;
        point.InitLockedAreaId(moduleIndex);
    }

    private static void CheckHeroProximity(Frame frame, ref CapturePoint point, in SimTransform transform)
    {
        // Starts again from zero, since heroes who left or died are not subtracted anywhere.
        point.occupantCount = 0;
        foreach (var (entity, _, place) in frame.Each<Hero, SimTransform>())
        {
            // The distance is measured in three dimensions between the two positions, so a
            // difference in height counts too.
            var hero = new PlayerCapturingData(FixedVec3.Distance(place.Value.Position, transform.Position), frame.Has<DeadObject>(entity));
            // The edge belongs to the point: with a radius of 3, a hero at exactly 3 is counted.
            if (!hero.IsDead && hero.Distance <= point.radius)
                point.occupantCount++;
        }
    }

    private readonly record struct PlayerCapturingData(Fixed Distance, bool IsDead);
}
