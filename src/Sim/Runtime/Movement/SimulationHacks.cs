namespace Cairnfall.Sim;

/// <summary>Two remedies for stuck characters.</summary>
public static class SimulationHacks
{
    public static readonly UglySimulationHacks uHacks = new();

    public sealed class UglySimulationHacks
    {
        /// <summary>In units. Nothing on a map lies this deep.</summary>
        private static readonly Fixed MinHeight = -20;
        private static readonly Fixed RescueRadius = 2;
        private static readonly Fixed Patience = Fixed.FromRaw(21846);

        /// <summary>Detects a character that wants to move but makes no progress. True every third of a second while that lasts.</summary>
        public bool IsNotMoving(Frame frame, EntityHandle entityRef, ref AI ai)
        {
            if (!frame.TryGet<MovingObject>(entityRef, out var found))
                return false;
            ref var mover = ref found.Value;
            var least = mover.standardMovement.baseSpeed * frame.DeltaTime / 30;
            var isStuck = mover.IsKinematic && mover.currentFrameMovement.SquaredLength > least
                && mover.realFrameMovement.SquaredLength < least;
            if (isStuck && frame.Global.simulationTime - ai.lastMoveTime < Patience)
                return false;
            ai.lastMoveTime = frame.Global.simulationTime;
            return isStuck;
        }

        /// <summary>A character that has fallen off the map returns beside another hero, or to where it last stood.</summary>
        public void ForceTeleportAfterReachingMinHeight(
            Frame frame, EntityHandle entity, in SimTransform transform, ref MovingObject movingObject)
        {
            if (transform.Position.Y <= MinHeight)
                movingObject.TryPerformTeleport(frame, entity, transform.Position, FindRescue(frame, entity, movingObject), 0);
        }

        private static FixedVec3 FindRescue(Frame frame, EntityHandle entity, in MovingObject movingObject)
        {
            foreach (var (other, transform, hero) in frame.Each<SimTransform, Hero>())
            {
                if (other != entity && frame.GetNavMesh() is { } mesh && mesh.TryGetRandom(
                    transform.Value.Position, RescueRadius, ref hero.Value.heroRNG, NavMeshHelper.AllMask, out var point))
                    return point;
            }
            return movingObject.lastGroundedPosition;
        }
    }
}
