namespace Cairnfall.Engine;

/// <summary>
/// The frame's physics queries. A filed query is answered in the physics step of its tick, and its index is valid in that tick
/// only. An immediate query costs the same and returns at once. Masks have one bit for each layer, see PhysicsLayers.
/// </summary>
public readonly struct FramePhysics
{
    private readonly PhysicsScene scene;

    internal FramePhysics(PhysicsScene scene) => this.scene = scene;

    public int FileOverlap(in SimShape shape, FixedVec3 position, FixedQuat rotation, int mask, QueryFlags flags = QueryFlags.All) =>
        scene.File(PhysicsQuery.Overlap(shape, position, rotation, mask, flags));

    /// <summary>Files a query for everything that a moving sphere touches.</summary>
    public int FileSweep(Fixed radius, FixedVec3 position, FixedVec3 translation, int mask, QueryFlags flags = QueryFlags.All) =>
        scene.File(PhysicsQuery.Sweep(radius, position, translation, mask, flags));

    public int FileLine(FixedVec3 from, FixedVec3 to, int mask, QueryFlags flags = QueryFlags.All) =>
        scene.File(PhysicsQuery.Sweep(0, from, to - from, mask, flags));

    public PhysicsHitCollection Overlap(
        in SimShape shape, FixedVec3 position, FixedQuat rotation, int mask, QueryFlags flags = QueryFlags.All) =>
        scene.Ask(PhysicsQuery.Overlap(shape, position, rotation, mask, flags));

    public PhysicsHitCollection Sweep(
        Fixed radius, FixedVec3 position, FixedVec3 translation, int mask, QueryFlags flags = QueryFlags.All) =>
        scene.Ask(PhysicsQuery.Sweep(radius, position, translation, mask, flags));

    public PhysicsHitCollection Line(FixedVec3 from, FixedVec3 to, int mask, QueryFlags flags = QueryFlags.All) =>
        scene.Ask(PhysicsQuery.Sweep(0, from, to - from, mask, flags));

    /// <summary>The answer to a query that was filed in this tick, once the physics step has run.</summary>
    public PhysicsHitCollection Hits(int index) => scene.Hits(index);

    internal void BeginTick() => scene.BeginTick();
    internal void Step() => scene.Step();
    internal void ForgetPlaces() => scene.ForgetPlaces();
}
