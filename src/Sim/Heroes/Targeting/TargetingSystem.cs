/*
 * Hands six kinds of targeting request to PhysicsAskersSystem, one PhysicsAskers each; it adds no
 * logic of its own.
 */
namespace Cairnfall.Sim;

public sealed class TargetingSystem() : PhysicsAskersSystem(
    new PhysicsAskers<TS_VisibleEnemyOrClosestDestructible>(),
    new PhysicsAskers<TS_ClosestEnemyInRange>(),
    new PhysicsAskers<TS_SafePositionValidation>(),
    new PhysicsAskers<TS_CastOnGround>(),
    new PhysicsAskers<TS_CastManyOnGround>(),
    new PhysicsAskers<TS_SafePositionValidationLite>());
